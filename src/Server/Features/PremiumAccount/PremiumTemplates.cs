using Halvorn.Fennic.Server.Features.Economy;

namespace Halvorn.Fennic.Server.Features.PremiumAccount;

/// <summary>The keys of the estate: what they cost and what they open.</summary>
internal sealed class PremiumTemplates(Tables tables) : IFeature
{
    [Templates("premiumAccount")]
    public object GetPremiumAccountTemplates()
    {
        var rows = tables.Read<Row>("premium").ToLookup(row => row.Kind);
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

    private sealed record Row(string Kind, string Id, int Level, Price? Price, IReadOnlyList<Entry> Data, IReadOnlyList<Entry> Actions);
}
