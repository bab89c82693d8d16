using System.Numerics;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Economy.SpecialOffers;

/// <summary>The player buys what is on special offer. The server hands over the things, and he has them with its answer.</summary>
public sealed class BuySpecialOfferRequest : BasePaymentRequest
{
    private readonly SpecialOfferPeriod period;
    private readonly Action<bool> done;

    /// <param name="bundle">What he buys.</param>
    /// <param name="period">When it is on offer.</param>
    /// <param name="done">Told whether he has got it.</param>
    public BuySpecialOfferRequest(SpecialOfferBundle bundle, SpecialOfferPeriod period, Action<bool> done) : base(bundle.Price) =>
        (this.period, this.done, BatchCategory) = (period, done, BatchType.Instant);

    public override string CommandName => "buySpecialOffer";

    protected override bool IsStillPossible => period.IsRunning;

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("period_id", period.Id);
    }

    protected override void OnPurchasePerformed(PaymentResponse response)
    {
        var bought = response.Result == 0;
        if (bought)
        {
            ServiceLocator.GetService<IStatistics>().Raise(Tallies.SpecialOfferBought(period.Id));
            (response.Data?.SelectToken("actions")?.Read<List<IAction>>() ?? []).ExecuteReply(default(Vector2));
        }
        done(bought);
    }

    /// <summary>Nothing has been handed over yet.</summary>
    protected override bool RevertExecution() => true;
}
