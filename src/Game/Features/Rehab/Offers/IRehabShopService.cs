using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Features.Rehab.Offers;

/// <summary>Offers the patients of the Animal Hospital, three at a time. It asks the player before he pays for anything.</summary>
public interface IRehabShopService
{
    /// <summary>What the server has last said is on offer.</summary>
    VORehabShopOffer? CurrentOffer { get; set; }

    /// <summary>There is an offer, and its time isn't over.</summary>
    bool HasValidOffer { get; }

    /// <summary>Opens the window with the offer.</summary>
    void ShowOffer();

    /// <summary>Has other patients offered, for diamonds.</summary>
    void RerollOffer();

    void BuyOfferItem(MongoId productTemplateId);

    void BuyAllItems();
}
