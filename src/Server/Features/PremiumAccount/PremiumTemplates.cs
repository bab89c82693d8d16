using System.Text.Json;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Json;

namespace Halvorn.Fennic.Server.Features.PremiumAccount;

/// <summary>The keys of the estate: what they cost and what they open.</summary>
internal sealed class PremiumTemplates(Tables tables) : IFeature
{
    private readonly ILookup<string, Row> rows = tables.Read<Row>("premium").ToLookup(row => row.Kind);

    [Templates("premiumAccount")]
    public object GetPremiumAccountTemplates()
    {
        return new
        {
            LevelTemplates = rows["level"].Select(level =>
                new { _id = level.Id, level.Level, NeededXp = ((BalancePrice)level.Price!).Amount, level.Actions }),
            BonusTemplates = rows["bonus"].GroupBy(bonus => bonus.Id).Select(bonus => new
            {
                _id = bonus.Key,
                Definitions = bonus.Select(stage => new { stage.Level, Bonus = (object)(stage.Actions.Count > 0
                    ? new { Type = stage.Data[0].Type, Action = stage.Actions[0] } : stage.Data[0]) }),
            }),
            TierTemplates = rows["tier"].Select(tier => new
            {
                _id = tier.Id,
                PricePerDay = tier.Price,
                DiscountPerDay = tier.Data[0].Whole("credit"),
                MinLevel = tier.Level,
                ExtendOption = tier.Data.Skip(1),
            }),
            StampTemplates = rows["stamp"].Select(stamp =>
                new { _id = stamp.Id, PremiumTier = stamp.Data[0].Text("premium_tier"), AvailableProducts = stamp.Data.Skip(1) }),
        };
    }

    /// <summary>What an account of this level does to the numbers in a park.</summary>
    public List<PremiumBonus> BonusesAt(int level, ParkRow park)
    {
        var templates = rows["bonus"].Where(row => row.Actions.Count == 0).GroupBy(row => row.Id, row => (row.Level, BonusOf(row.Data[0])));
        return PremiumBonus.UpToLevel(templates, level, (listed, bonus) => listed.IsLike(bonus))
            .FindAll(bonus => bonus.AppliesTo(park.Type, park.EnclosureTypes));
    }

    /// <summary>Each class has its own word for its percent.</summary>
    private static PremiumBonus BonusOf(Entry bonus) => new(
        PremiumBonus.PerkOf(bonus.Type, bonus.Text("source")!),
        bonus.Values.EnumerateObject().Single(value => value.Name.EndsWith("_percent")).Value.GetInt32(),
        bonus.Text("enclosure_type"),
        bonus.Values.TryGetProperty("park_types", out var parks) ? parks.Deserialize<ParkType[]>(Wire.Options) : null);

    private sealed record Row(string Kind, string Id, int Level, Price? Price, IReadOnlyList<Entry> Data, IReadOnlyList<Entry> Actions);
}
