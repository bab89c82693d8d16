using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Agents.Purchases;

/// <summary>How much of one kind is wanted.</summary>
public sealed class VOPurchaseData
{
    public StoreType Type { get; set; }

    /// <summary>A hundred for each purchase.</summary>
    public float Value { get; set; }
}
