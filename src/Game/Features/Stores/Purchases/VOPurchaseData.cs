using Halvorn.Fennic.Rules.Stores;

namespace Halvorn.Fennic.Features.Stores.Purchases;

/// <summary>How much of one kind is wanted.</summary>
public sealed class VOPurchaseData
{
    public StoreType Type { get; set; }

    /// <summary>A hundred for each purchase.</summary>
    public float Value { get; set; }
}
