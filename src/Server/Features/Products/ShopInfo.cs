using Halvorn.Fennic.Server.Features.Economy;

namespace Halvorn.Fennic.Server.Features.Products;

/// <summary>How the shop sells a product and takes it back. Without a price it only takes it back.</summary>
internal sealed record ShopInfo(Price? Price, long SellPrice, int MinLevel, IReadOnlyList<string> ShopCategories)
{
    /// <summary>
    /// How many a player may buy at the lowest level, and how that grows: by an amount every few levels, up to a maximum.
    /// </summary>
    public int BuyLimitStart { get; init; } = 999;
    public int BuyLimitIncrease { get; init; }
    public int BuyLimitIncreaseAmount { get; init; }
    public int BuyLimitMax { get; init; } = 999;

    /// <summary>The event during which it is sold.</summary>
    public string? EventId { get; init; }

    public int LimitAt(int level) =>
        level < MinLevel ? 0
        : BuyLimitIncrease == 0 ? Math.Min(BuyLimitStart, BuyLimitMax)
        : Math.Min(BuyLimitStart + (level - MinLevel) / BuyLimitIncrease * BuyLimitIncreaseAmount, BuyLimitMax);
}
