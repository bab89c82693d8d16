/*
 * Carries one wish between the manager and commands that change it and the visitor's module that
 * polls its flags.
 */
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.Rules.Stores;

namespace Halvorn.Fennic.Features.Stores.Purchases;

/// <inheritdoc/>
public sealed class VOVisitorPurchase(StoreType type) : IVisitorPurchase
{
    public StoreType PurchaseType => type;
    public VisitorData? Visitor { get; set; }
    public int Steps { get; set; }
    public bool Dispose { get; set; }
    public bool Purchased { get; set; }
}
