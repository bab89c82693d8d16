using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Server.Features.Economy;

namespace Halvorn.Fennic.Server.Features.Boosters;

/// <summary>The packs of cards.</summary>
internal sealed class BoosterTemplates(Tables tables) : IFeature
{
    private readonly IReadOnlyList<Row> rows = tables.Read<Row>("boosters");

    /// <summary>What a pack costs in diamonds.</summary>
    public long DiamondsFor(string booster) =>
        rows.Single(row => row.Id == booster).Prices.OfType<BalancePrice>().First(price => price.Currency == Currency.Premium).Amount;

    [Templates("booster", "getBoosterTemplates")]
    public object GetTemplates() => new
    {
        Booster = rows.Select(booster => new
        {
            _id = booster.Id,
            BasePrices = booster.Prices,
            Rarities = booster.Rarities.Where(rarity => !rarity.Key.StartsWith("fixed_")).Select(rarity => new
            {
                Rarity = rarity.Key, Chance = (double)rarity.Value, FixedAmount = booster.Rarities.GetValueOrDefault($"fixed_{rarity.Key}"),
            }),
            Skin = booster.Id,
            ParkTypes = booster.Parks,
            booster.Order,
        }),
        Configs = Array.Empty<object>(),
    };

    [Texts]
    public IEnumerable<Text> GetTexts() => rows.Select(booster => new Text($"booster_{booster.Id}_name", booster.NameEn, booster.NameDe));

    private sealed record Row(
        string Id, string NameEn, string NameDe, IReadOnlyList<Price> Prices, IReadOnlyDictionary<string, int> Rarities,
        IReadOnlyList<ParkType> Parks, int Order);
}
