using Halvorn.Fennic.Rules.Boosters;
using Halvorn.Fennic.Rules.Items;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Json;

namespace Halvorn.Fennic.Server.Features.Boosters;

/// <summary>A kind of card pack.</summary>
/// <param name="Prices">None for packs that can't be bought.</param>
/// <param name="Rarities">The chance of each rarity, and as "fixed_rare" how many cards are at least so rare.</param>
internal sealed record BoosterTemplate(
    string Id, string NameEn, string NameDe, IReadOnlyList<Price> Prices, IReadOnlyDictionary<string, int> Rarities,
    IReadOnlyList<ParkType> Parks, int Order)
{
    /// <summary>The product that stands for an unopened pack.</summary>
    public ProductPrice? ProductPrice => Prices.OfType<ProductPrice>().FirstOrDefault();

    public int ChanceOf(ProductRarity rarity) => Rarities.GetValueOrDefault(Wire.Key($"{rarity}"));

    public int FixedAmountOf(ProductRarity rarity) => Rarities.GetValueOrDefault($"fixed_{Wire.Key($"{rarity}")}");

    /// <summary>What a player of this level pays if he has no such product.</summary>
    public BalancePrice? PriceAt(int level)
    {
        if (Prices.OfType<BalancePrice>().FirstOrDefault() is not { } price) return null;
        var (amount, currency) = PackTrade.PriceAt(level, price.Amount, price.Currency);
        return new BalancePrice(amount, currency);
    }
}
