using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.Rules.Stores;

namespace Halvorn.Fennic.Features.Stores.Purchases;

/// <summary>The wish to buy one thing.</summary>
public interface IVisitorPurchase
{
    StoreType PurchaseType { get; }

    /// <summary>None until it comes into somebody's mind.</summary>
    VisitorData? Visitor { get; }

    int Steps { get; set; }

    /// <summary>It is over: bought, given up or withdrawn.</summary>
    bool Dispose { get; }

    bool Purchased { get; }
}
