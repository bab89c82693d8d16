using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.Rules.Stores;

namespace Halvorn.Fennic.Features.Stores.Purchases;

/// <summary>Keeps what the visitors of the player's park want to buy, and hands it out to them wish by wish.</summary>
public interface IVisitorPurchaseManager
{
    /// <summary>None before the first park has come.</summary>
    VOPurchaseInfo? PurchaseInfo { get; set; }

    /// <returns>None if all wishes are somebody's.</returns>
    IVisitorPurchase? AssignPurchaseWish(VisitorData visitor);

    /// <summary>Somebody else may have his wish.</summary>
    void UnassignPurchaseWish(VisitorData visitor);

    /// <summary>Ends a wish, and with it one purchase of what is wanted.</summary>
    void RemovePurchase(VOVisitorPurchase? purchase);

    /// <summary>A visitor buys what he wishes for, if he still does.</summary>
    void PerformPurchase(VisitorData visitor, StoreModule store);

    float GetPurchaseValue(StoreType type);
}
