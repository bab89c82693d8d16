/*
 * Offers the enclosure templates and sees an enclosure through being placed, moved and stored. The
 * shared steps are inherited; the overrides check the site, fill in a placed enclosure and
 * describe a stored one. Begin reads back what Remember has written, so the two must change
 * together. Moving relies on EnclosureContents to bring along the animals and furnishings.
 */
using Halvorn.Core.Cells;
using Halvorn.Fennic.Rules.Construction;
using Halvorn.Fennic.Rules.Enclosures;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Placing;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Animals;
using Halvorn.Fennic.Server.Features.Modifiers;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Placing;
using Halvorn.Fennic.Server.Features.Statistics;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Enclosures;

/// <summary>Places enclosures, moves them with all that is inside, and stores them in the shape that they have grown to.</summary>
internal sealed class EnclosureKind(Tables tables, Sites sites, EnclosureContents contents, PlayerModifiers modifiers)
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

    [Command]
    public void CreateEnclosure(Player player, [AsParameters] Placement placement)
    {
        var (_, template, isNew) = Create(player, placement);
        if (!isNew) return;
        player.Get<PlayerStatistics>().Raise(Tallies.EnclosureBuilt(template.Type));
    }

    /// <summary>Where its objects and decorations stand afterwards follows from where it does.</summary>
    /// <param name="animalPositions">Where the animals had walked to.</param>
    /// <param name="animalIds">Whose positions these are.</param>
    /// <param name="cells">Only when the client tells the shape in another form; then nothing moves.</param>
    [Command]
    public void UpdateEnclosure(
        Player player, [AsParameters] Move move, Position[] animalPositions, string[]? animalIds = null, string? cells = null)
    {
        var (park, enclosure) = (player.Park, Require(player, move.InstanceId));
        if (cells is not null)
        {
            // Text that can't be read is refused like a different shape. A shifted shape counts as
            // different, because cells are counted from the anchor.
            if (EnclosureShape.Read(cells) is not { } told || !told.HasSameShape(ShapeOf(enclosure), ignoreTranslation: false))
                throw new Refusal("That is not the shape of this enclosure.");
            enclosure.Cells = EnclosureShape.Write(told);
            return;
        }

        if (park.State.Type == ParkType.Rehab) throw new Refusal("The meadow stays where it is.");

        // Both are read before Update overwrites them, since Carry needs the old cells and the
        // difference in rotation. From 270 to 0 the turn is -270 degrees, which ends up the same
        // as 90.
        var (before, rotation) = (sites.CellsOf(park, enclosure), enclosure.Rotation);
        Update(player, move);
        contents.Carry(park, enclosure, before, enclosure.Rotation - rotation);

        var now = sites.CellsOf(park, enclosure);
        // Runs after Carry, so that the positions sent by the client replace the carried ones. Zip
        // stops at the shorter list, so an id or a position without a partner is ignored, and
        // without ids nothing is changed.
        foreach (var (id, (x, y)) in (animalIds ?? []).Zip(animalPositions))
        {
            // Unknown animals and those of other enclosures are skipped without refusing the move.
            if (park.One<Animal>(id) is not { } animal || animal.EnclosureInstanceId != enclosure.Id) continue;
            // A position outside the cells covered now is ignored, and the animal stays where
            // Carry has put it.
            if (now.Any(cell => cell.X == x && cell.Y == y)) (animal.CellX, animal.CellY) = (x, y);
        }
    }

    [Command]
    public void RemoveEnclosure(Player player, Dictionary<string, string> productList)
    {
        var park = player.Park;
        if (park.State.Type == ParkType.Rehab) throw new Refusal("The meadow stays where it is.");

        // Comes before the check below, which needs the park as it is afterwards: an id that no
        // enclosure there bears any more must not be named by animals or furnishings.
        Remove(player, productList);
        // Of one that was stored twice, the twin keeps what is in it.
        if (productList.Keys.Any(id => park.Seen<Enclosure>().All(twin => twin.Id != id) && contents.IsAnythingIn(park, id)))
            throw new Refusal("This enclosure isn't empty.");
    }

    /// <summary>Its cells, seen from its anchor and not turned.</summary>
    public CellSet ShapeOf(Enclosure enclosure) => EnclosureShape.Read(enclosure.Cells) ?? SoldShapeOf(enclosure);

    /// <summary>
    /// After the inherited placing, the enclosures of a rehab park get the room that its land
    /// brings; for other parks the extra call does nothing.
    /// </summary>
    public override Enclosure Place(Player player, Park park, string template, int cellX, int cellY, int rotation)
    {
        var enclosure = base.Place(player, park, template, cellX, cellY, rotation);
        contents.FitMeadowToLand(park);
        return enclosure;
    }

    protected override void CheckPlace(Park park, Enclosure enclosure, bool arrives) =>
        sites.Check(park, [enclosure], PlacementRule.Enclosure, arrives);

    protected override void Begin(Player player, Enclosure enclosure, EnclosureRow template, ProductInfo? info, bool isNew)
    {
        // Null without info and also for info of another type; the lines below then fall back to
        // the template or to nothing.
        var before = info as EnclosureUserProductInfo;
        // Stored space counts only with extensions, because Remember writes 0 for the sold shape.
        // Info with 2 extensions and a space of 50 gives 50; with 0 and 0, the template's space
        // applies.
        enclosure.Space = before is { Extensions: > 0 } ? before.Space : template.Space;
        enclosure.Extensions = before?.Extensions ?? 0;
        // Worked out again from the extensions, as Remember doesn't store it.
        enclosure.DecoSpace = Housing.DecoSpace(template.DecoSpace, template.DecoSpaceIncrease, enclosure.Extensions);
        enclosure.ObjectSpace = template.ObjectSpace;
        enclosure.Cells = before?.Cells;
        enclosure.Ground = before?.Ground;
        // Null differs from true as well, so an enclosure without info has to be built, while one
        // stored as completed stands at once. With a building time of 0 no CompletionTime is set,
        // which counts as built.
        if (before?.Completed != true && template.ConstructionSeconds > 0)
            enclosure.CompletionTime = player.Now.AddSeconds(
                BuildTimes.Duration(template.ConstructionSeconds, buildingType: null, modifiers.For(player)));
    }

    protected override ProductInfo? Remember(Player player, Enclosure enclosure)
    {
        // Without info, Begin starts the building time afresh when the enclosure is placed again.
        if (enclosure.CompletionTime is not null) return null;

        // No floor may be null or empty text; storing both as null gives equal info for equal
        // enclosures.
        var (shape, ground) = (ShapeOf(enclosure), enclosure.Ground is "" ? null : enclosure.Ground);
        // An enclosure in its sold shape is stored without cells, extensions or space, just like
        // one that was never extended. Any other shape has to keep all three for Begin to restore
        // it.
        return shape.HasSameShape(SoldShapeOf(enclosure), ignoreTranslation: false)
            ? new EnclosureUserProductInfo(Completed: true, null, 0, 0, ground)
            : new EnclosureUserProductInfo(Completed: true, EnclosureShape.Write(shape), enclosure.Extensions, enclosure.Space, ground);
    }

    /// <summary>
    /// A rectangle that starts at the anchor: a template of 8 by 6 gives 48 cells.
    /// </summary>
    private CellSet SoldShapeOf(Enclosure enclosure) => new(0, 0, this[enclosure.TemplateId].Width, this[enclosure.TemplateId].Height);

    public sealed record Position(int X, int Y);
}
