using Halvorn.Fennic.Rules.Placing;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Content;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Placing;
using Halvorn.Fennic.Server.Features.Progress;

namespace Halvorn.Fennic.Server.Features.Grounds;

/// <summary>Lays paths and takes them up again.</summary>
internal sealed class GroundKind(Tables tables, Sites sites) : ObjectKind<Ground, GroundRow>(tables.Read<GroundRow>("paths")), IFeature
{
    [Templates("park", "getGamePrototypes", Member = "Grounds")]
    public IEnumerable<object> GetTemplates() => Templates.Select(ground => new { _id = ground.Id });

    [Command]
    public void CreateGround(Player player, [AsParameters] Placement placement)
    {
        if (Create(player, placement).IsNew) player.Get<Statistics>().Raise(Tallies.GroundBuilt());
    }

    [Command] public void UpdateGround(Player player, [AsParameters] Move move) => Update(player, move);
    [Command] public void RemoveGround(Player player, Dictionary<string, string> productList) => Remove(player, productList);

    protected override void CheckPlace(Park park, Ground tile, bool arrives) => sites.Check(park, tile, PlacementRule.Path, arrives);
}
