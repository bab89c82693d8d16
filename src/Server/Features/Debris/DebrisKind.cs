using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Debris;

/// <summary>What lies in the way on wild land.</summary>
internal sealed class DebrisKind(Tables tables) : ObjectKind<DebrisPile, DebrisRow>(tables.Read<DebrisRow>("debris")), IFeature
{
    [Templates("park", "getGamePrototypes", Member = "Debris")]
    public IEnumerable<object> GetTemplates() => Templates.Select(debris => new
    {
        _id = debris.Id,
        debris.Width,
        debris.Height,
        debris.Layers,
        Time = debris.Minutes,
        debris.Price,
        PriceInstant = new BalancePrice(debris.PriceInstantPremium, Currency.Premium) as Price,
        debris.Xp,
        Rewards = debris.Reward.Select(reward => new { Chance = reward.Number("chance", 100), Action = reward }),
    });

    protected override void Begin(Player player, DebrisPile pile, DebrisRow template, ProductInfo? info, bool isNew) =>
        pile.Layer = template.Layers;
}
