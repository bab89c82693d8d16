/*
 * Handles the commands that lay, move and take up path tiles, on top of what ObjectKind does for
 * all objects. CheckPlace holds the rules for where a tile may lie. Removal and CheckPlace share
 * the park's Roadworks: a tile taken up outside the player's land leaves a gap there, and the next
 * tile on that spot uses it up.
 */
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Placing;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Placing;
using Halvorn.Fennic.Server.Features.Statistics;

namespace Halvorn.Fennic.Server.Features.Grounds;

/// <summary>Lays paths and takes them up again.</summary>
internal sealed class GroundKind(Tables tables, Sites sites) : ObjectKind<Ground, GroundRow>(tables.Read<GroundRow>("paths")), IFeature
{
    [Templates("park", "getGamePrototypes", Member = "Grounds")]
    public IEnumerable<object> GetTemplates() => Templates.Select(ground => new { _id = ground.Id });

    [Command]
    public void CreateGround(Player player, [AsParameters] Placement placement)
    {
        // Only a tile that Create reports as new raises the tally.
        if (Create(player, placement).IsNew) player.Get<PlayerStatistics>().Raise(Tallies.GroundBuilt());
    }

    [Command]
    public void UpdateGround(Player player, [AsParameters] Move move)
    {
        // Looks at where the tile lies now, so it has to come before Update moves it.
        if (!sites.IsOnOwnLand(player.Park, Require(player, move.InstanceId))) throw new Refusal("That tile is not on the player's land.");

        Update(player, move);
    }

    [Command]
    public void RemoveGround(Player player, Dictionary<string, string> productList)
    {
        var park = player.Park;
        // The gaps are noted before Remove, while the tiles can still be found in the park. The
        // keys of productList are tile ids.
        foreach (var tile in park.Seen<Ground>().Where(tile => productList.ContainsKey(tile.Id) && !sites.IsOnOwnLand(park, tile)))
            park.Roadworks.Gaps.Add(PlaceOf(tile));
        Remove(player, productList);
    }

    /// <summary>The game takes up the tile that lay there first.</summary>
    protected override void CheckPlace(Park park, Ground tile, bool arrives)
    {
        var size = park.State.Type.NavRectSize();
        // With a size of 4, cells 8 and 12 fit and 10 is refused.
        if (tile.CellX % size != 0 || tile.CellY % size != 0) throw new Refusal("Tiles keep to their grid.");
        if (park.Seen<Ground>().Any(other => other != tile && other.CellX == tile.CellX && other.CellY == tile.CellY))
            throw new Refusal("A tile lies there already.");

        // Remove answers whether there was a gap and closes it in the same step, so one gap serves
        // one tile.
        sites.Check(park, [tile], PlacementRule.Path, arrives, wasPaved: park.Roadworks.Gaps.Remove(PlaceOf(tile)));
    }

    private static string PlaceOf(Ground tile) => $"{tile.CellX} {tile.CellY}";
}
