using Halvorn.Fennic.Rules.Construction;
using Halvorn.Fennic.Rules.Placing;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Modifiers;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Placing;
using Halvorn.Fennic.Server.Features.Progress;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Enclosures;

/// <summary>Places enclosures, moves them with all that is inside, and stores them in the shape that they have grown to.</summary>
internal sealed class EnclosureKind(Tables tables, Sites sites, PlayerModifiers modifiers)
    : ObjectKind<Enclosure, EnclosureRow>(tables.Read<EnclosureRow>("enclosures")), IFeature
{
    [Templates("park", "getGamePrototypes", Member = "Enclosures")]
    public IEnumerable<object> GetTemplates() => Templates.Select(enclosure => new
    {
        _id = enclosure.Id,
        enclosure.Type,
        enclosure.Space,
        SharedInPark = enclosure.SharedInPark.Count > 0 ? enclosure.SharedInPark : null,
        ConstructionTime = enclosure.ConstructionSeconds,
        enclosure.DecoSpace,
        enclosure.ObjectSpace,
        enclosure.DecoSpaceIncrease,
        enclosure.ExtensionPrice,
        enclosure.ExtensionSellPrice,
        enclosure.BuffedPark,
    });

    [Templates("park", "getGamePrototypes", Member = "enclosure_grounds")]
    public IEnumerable<object> GetGrounds() => tables.Read<GroundRow>("grounds")
        .Select(ground => new { _id = ground.Id, GroundTexture = ground.Id, AllowedEnclosureType = ground.EnclosureType });

    [Command]
    public void CreateEnclosure(Player player, [AsParameters] Placement placement)
    {
        var (_, template, isNew) = Create(player, placement);
        if (!isNew) return;
        player.Get<Statistics>().Raise(Tallies.EnclosureBuilt(template.Type));
    }

    /// <param name="animalPositions">Where the animals stand now, in the order in which the park lists them; so for the other two.</param>
    /// <param name="cells">Only when the client tells the shape anew; then nothing moves.</param>
    [Command]
    public void UpdateEnclosure(
        Player player, [AsParameters] Move move, Position[] animalPositions, Position[] enclosureObjectPositions,
        Position[] enclosureDecoPositions, string? cells = null)
    {
        var enclosure = Update(player, move);
        if (cells is not null)
        {
            enclosure.Cells = cells;
            CheckPlace(player.Park, enclosure, arrives: false);
            return;
        }
        var park = player.Park;
        MoveTo(animalPositions, park.Animals.Where(animal => animal.EnclosureInstanceId == enclosure.Id));
        MoveTo(enclosureObjectPositions, park.EnclosureObjects.Where(thing => thing.EnclosureInstanceId == enclosure.Id));
        MoveTo(enclosureDecoPositions, park.EnclosureDecos.Where(deco => deco.EnclosureInstanceId == enclosure.Id));
    }

    [Command]
    public void RemoveEnclosure(Player player, Dictionary<string, string> productList)
    {
        var park = player.Park;
        if (park.Animals.Exists(animal => animal.EnclosureInstanceId is { } home && productList.ContainsKey(home)))
            throw new Refusal("Animals live in this enclosure.");
        Remove(player, productList);
    }

    protected override void CheckPlace(Park park, Enclosure enclosure, bool arrives) =>
        sites.Check(park, [enclosure], PlacementRule.Enclosure, arrives);

    protected override void Begin(Player player, Enclosure enclosure, EnclosureRow template, ProductInfo? info, bool isNew)
    {
        var before = info as EnclosureUserProductInfo;
        enclosure.Space = before is { Extensions: > 0 } ? before.Space : template.Space;
        enclosure.Extensions = before?.Extensions ?? 0;
        enclosure.DecoSpace = template.DecoSpace + template.DecoSpaceIncrease * enclosure.Extensions;
        enclosure.ObjectSpace = template.ObjectSpace;
        enclosure.Cells = before?.Cells;
        enclosure.Ground = before?.Ground;
        if (before?.Completed != true && template.ConstructionSeconds > 0)
            enclosure.CompletionTime = player.Now.AddSeconds(
                BuildTimes.Duration(template.ConstructionSeconds, buildingType: null, modifiers.For(player)));
    }

    protected override ProductInfo Remember(Player player, Enclosure enclosure) =>
        new EnclosureUserProductInfo(enclosure.CompletionTime is null, enclosure.Cells, enclosure.Extensions, enclosure.Space,
            enclosure.Ground);

    private static void MoveTo(Position[] positions, IEnumerable<ParkObject> contents)
    {
        foreach (var (position, thing) in positions.Zip(contents)) (thing.CellX, thing.CellY) = (position.X, position.Y);
    }

    public sealed record Position(int X, int Y);

    private sealed record GroundRow(string Id, string EnclosureType);
}
