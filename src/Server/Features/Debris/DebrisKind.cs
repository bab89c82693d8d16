using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Extensions;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Placing;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Debris;

/// <summary>What lies in the way on wild land.</summary>
internal sealed class DebrisKind(Tables tables, Sites sites, ServerOptions options)
    : ObjectKind<DebrisPile, DebrisRow>(tables.Read<DebrisRow>("debris")), IFeature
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
        Rewards = debris.Reward.Select(reward => new { Chance = DebrisRow.ChanceOf(reward), Action = reward }),
    });

    /// <summary>Lays the debris of new land on free cells off its edge, by chance. What finds no room is left out.</summary>
    public List<DebrisPile> Strew(Player player, Park park, ExtensionRow land)
    {
        var strewn = new List<DebrisPile>();
        foreach (var kind in land.Debris.SelectMany(sort => Enumerable.Repeat(this[sort.Key], sort.Value)))
        {
            var places =
                from x in Enumerable.Range(land.CellX + 1, Math.Max(0, land.Width - kind.Width - 1))
                from y in Enumerable.Range(land.CellY + 1, Math.Max(0, land.Height - kind.Height - 1))
                select new DebrisPile { DebrisId = kind.Id, CellX = x, CellY = y };
            if (places.OrderBy(_ => options.Luck.Next()).FirstOrDefault(pile => sites.IsUntouched(park, pile)) is { } free)
                strewn.Add(Place(player, park, kind.Id, free.CellX, free.CellY, 0));
        }
        return strewn;
    }

    /// <summary>The game has found a pile that is stored twice, and one of them goes. All others have to be cleared.</summary>
    [Command]
    public void RemoveDebris(Player player, Dictionary<string, string> productList)
    {
        foreach (var id in productList.Keys)
        {
            if (player.Park.Debris.Count(pile => pile.Id == id) < 2) throw new Refusal("Debris has to be cleared.");
            player.Park.Debris.Remove(player.Park.DebrisWith(id));
        }
    }

    protected override void Begin(Player player, DebrisPile pile, DebrisRow template, ProductInfo? info, bool isNew) =>
        pile.Layer = template.Layers;
}
