using System.Text.Json.Serialization;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Rules.Shop;
using Halvorn.Fennic.Server.Features.Economy;

namespace Halvorn.Fennic.Server.Features.Items;

/// <summary>How the shop sells a product and takes it back. Without a price it only takes it back.</summary>
internal sealed record ShopInfo(Price? Price, long SellPrice, int MinLevel, IReadOnlyList<string> ShopCategories)
{
    /// <summary>
    /// How many a player may buy at the lowest level, and how that grows: by an amount every few levels, up to a maximum.
    /// </summary>
    public int BuyLimitStart { get; init; } = ShopTerms.Unlimited;
    public int BuyLimitIncrease { get; init; }
    public int BuyLimitIncreaseAmount { get; init; }
    public int BuyLimitMax { get; init; } = ShopTerms.Unlimited;

    /// <summary>The event during which it is sold.</summary>
    public string? EventId { get; init; }

    /// <summary>Only members of a guild of this level can buy it, from the member level on that is its level.</summary>
    public int? GuildMinLevel { get; init; }

    /// <summary>Whose description it shares.</summary>
    public string? DescriptionCategory { get; init; }

    /// <summary>A reward has to open it first.</summary>
    public bool UnlockRequired { get; init; }

    [JsonIgnore] public GuildTerms? GuildTerms => GuildMinLevel is { } level ? new(level, MinLevel) : null;

    [JsonIgnore]
    public ShopTerms Terms => new(MinLevel, UnlockRequired, BuyLimitStart, BuyLimitIncrease, BuyLimitIncreaseAmount, BuyLimitMax);
}
