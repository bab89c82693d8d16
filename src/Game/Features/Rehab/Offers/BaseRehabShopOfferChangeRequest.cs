using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Rehab;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Features.Rehab.Offers;

/// <summary>A purchase in the Animal Hospital. It goes out at once, for its answer says what is on offer afterwards.</summary>
public abstract class BaseRehabShopOfferChangeRequest : BasePaymentRequest
{
    private readonly EpochTime? asked = Shop.CurrentOffer?.OfferStart;

    protected BaseRehabShopOfferChangeRequest(IBasePrice? price) : base(price) => BatchCategory = BatchType.Instant;

    protected static IRehabShopService Shop => ServiceLocator.GetService<IRehabShopService>();

    /// <summary>Not for what has made way for the next day's patients.</summary>
    protected override bool IsStillPossible => Shop.CurrentOffer is { } offer && offer.OfferStart == asked
        && RehabOffers.IsStillOpen(offer.OfferEnd.ToLong() - EpochTime.NOW().ToLong());

    /// <summary>Another purchase is on its way, so what the player sees may be on offer no more.</summary>
    protected bool AwaitsOffer => BatchManager.LazyBatch.QueuedBatch.Concat(BatchManager.LazyBatch.ExecutingBatch)
        .Any(other => other != this && other is BaseRehabShopOfferChangeRequest);

    protected override void OnPurchasePerformed(PaymentResponse response)
    {
        if (response is { Result: 0, Data: { } data } && data.Read<RehabShopOfferChangedResponse>()?.RehabShopOffer is { } offer)
            Shop.CurrentOffer = offer;
    }

    /// <returns>The stack that has taken it.</returns>
    protected static MongoId HandOver(VORehabShopOfferItem item)
    {
        var patient = new AnimalUserProductInfo { IsRehab = true, IsBaby = item.IsBaby, Level = item.Level };
        var stack = ServiceLocator.GetService<IProductManager>().GetWarehouse()
            .AddProduct($"{item.Id}", item.Amount, increaseXpCount: true, patient);
        item.WasBought = true;
        ServiceLocator.GetService<IStatistics>().Raise(Tallies.PatientBought($"{item.AnimalTemplate.Id}"));
        return stack.Id;
    }
}
