using Halvorn.Fennic.Rules.Stores;

namespace Halvorn.Fennic.Features.Stores;

/// <summary>What a store sells, and how.</summary>
public sealed class VOStoreTemplate
{
    public List<StoreType> StoreTypes { get; set; } = [];

    public int MoneyCap { get; set; }

    /// <summary>What one purchase brings.</summary>
    public float MoneyIncrease { get; set; }

    /// <summary>How long one takes, in seconds.</summary>
    public int BuyDuration { get; set; }
}
