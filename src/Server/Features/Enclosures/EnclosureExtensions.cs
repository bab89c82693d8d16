/*
 * Grows and shrinks an enclosure by one block of a grid that starts at its anchor. Both commands
 * take the same path: Survey finds the enclosure and its present cells, Draft builds a separate
 * enclosure with the wanted shape and anchor, and comparing the cells of both tells which block
 * differs. Reshape writes the draft to the real enclosure only after the checks have passed.
 */
using Halvorn.Fennic.Rules.Enclosures;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Animals;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Modifiers;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Placing;
using Halvorn.Fennic.Server.Features.Statistics;

namespace Halvorn.Fennic.Server.Features.Enclosures;

/// <summary>Lets enclosures grow and shrink, one block at a time.</summary>
internal sealed class EnclosureExtensions(
    EnclosureKind kind, AnimalKind species, EnclosureContents contents, Sites sites, Payments payments, PlayerModifiers modifiers,
    GameConstants constants) : IFeature
{
    /// <param name="cells">Its new shape; none for the one that it is sold in.</param>
    /// <param name="cellX">Its anchor, which moves with the corner of one that is turned.</param>
    [Command]
    public void ExtendEnclosure(
        Player player, string instanceId, [Range(0, ParkGrid.Size - 1)] int cellX, [Range(0, ParkGrid.Size - 1)] int cellY,
        string? cells, Price pricePayed)
    {
        var park = player.Park;
        var (enclosure, grid, before) = Survey(park, instanceId);
        var draft = Draft(enclosure, cells, cellX, cellY);
        // The draft is not part of the park; it exists so that its cells are worked out in the
        // same way, turned alike, as those of the real one.
        var after = CellsOf(park, draft);
        // Tries each block around the old cells and asks whether old cells and block together are
        // exactly the new ones. Just one match is accepted, so a shape that gained two blocks, or
        // that lost cells elsewhere, is refused.
        if (grid.Around(before).Where(block => after.SetEquals(before.Concat(block.Cells))).ToList() is not [var added])
            throw new Refusal("An enclosure grows by one block at its fence.");
        // Only the added block needs checking, as the other cells belong to the enclosure already.
        // It happens before payment and before any field is changed.
        sites.CheckGrowth(park, enclosure, new(added.X, added.Y, added.Width, added.Height));

        var template = kind[enclosure.TemplateId];
        // The price is worked out here from the template and the player's modifiers; the client's
        // figure is only handed over beside it.
        payments.TakeAgreed(player, template.ExtensionPrice.Less(modifiers.For(player).EnclosureExtension(template.Type)), pricePayed);
        Reshape(enclosure, draft, blocksAdded: 1);
        player.Get<PlayerStatistics>().Raise(Tallies.EnclosureExtended(template.Id));
        player.Get<PlayerStatistics>().Raise(Tallies.EnclosureCellsUpdated(park.State.TemplateId));
    }

    /// <summary>What stood in the way of the new fence has to be in the warehouse by now.</summary>
    [Command]
    public void RemoveEnclosureExtension(
        Player player, string instanceId, [Range(0, ParkGrid.Size - 1)] int cellX, [Range(0, ParkGrid.Size - 1)] int cellY,
        string? cells = null)
    {
        var park = player.Park;
        var (enclosure, grid, before) = Survey(park, instanceId);
        var draft = Draft(enclosure, cells, cellX, cellY);
        var after = CellsOf(park, draft);
        // The reverse of growing: the old cells without one block must be exactly the new ones. If
        // blocks A, B and C are covered and the draft covers A and B, only C matches.
        if (grid.Within(before).Where(block => after.SetEquals(before.Except(block.Cells))).ToList() is not [var removed])
            throw new Refusal("An enclosure shrinks by one of its blocks.");
        var furnished = EnclosureContents.Furnishings(park, instanceId).SelectMany(thing => sites.CellsOf(park, thing));
        if (furnished.Any(cell => removed.Touches(cell.X, cell.Y))) throw new Refusal("Something stands where the fence would run.");

        var template = kind[enclosure.TemplateId];
        // A list, because it is read twice: for the room taken, and after Reshape to move the
        // animals left outside.
        var animals = park.Animals.Where(animal => animal.EnclosureInstanceId == instanceId).ToList();
        var decorations = park.Seen<EnclosureDeco>().Where(deco => deco.EnclosureInstanceId == instanceId);
        // Sets the room in use against the room that remains without one block, for animals and
        // for decorations. ObjectSpace plays no part, as extensions don't change it.
        var obstacle = Housing.ObstacleToShrinking(
            enclosure.Extensions, new Room(animals.Sum(SpaceOf), enclosure.Space).Less(SpaceOfBlock(template)),
            new Room(decorations.Sum(contents.SpaceOf), enclosure.DecoSpace).Less(template.DecoSpaceIncrease));
        if (obstacle != ShrinkObstacle.None) throw new Refusal($"The enclosure can't get smaller: {obstacle}.");

        Reshape(enclosure, draft, blocksAdded: -1);
        // Animals on cells that remain keep their place; only the others are moved to a refuge
        // inside the new shape.
        foreach (var animal in animals.Where(animal => !after.Contains((animal.CellX, animal.CellY))))
            (animal.CellX, animal.CellY) = BlockGrid.Refuge(after, animal.CellX, animal.CellY);
        payments.Give(player, template.ExtensionSellPrice);
    }

    /// <summary>
    /// Common start of both commands. The grid and the cells follow from the old anchor and shape,
    /// so this has to run before Reshape changes them.
    /// </summary>
    private (Enclosure Enclosure, BlockGrid Grid, HashSet<(int X, int Y)> Cells) Survey(Park park, string enclosureId)
    {
        var enclosure = park.EnclosureWith(enclosureId);
        if (park.State.Type == ParkType.Rehab) throw new Refusal("The meadow grows with the land.");
        if (enclosure.CompletionTime is not null) throw new Refusal("The enclosure is still being built.");
        return (enclosure, new(enclosure.CellX, enclosure.CellY), CellsOf(park, enclosure));
    }

    /// <summary>The enclosure as the player wants it.</summary>
    private static Enclosure Draft(Enclosure enclosure, string? cells, int cellX, int cellY)
    {
        // The remainder is 0 for whole blocks in either direction. With a side of 4, shifts of -4,
        // 0 and 8 would pass and 3 would not.
        if ((cellX - enclosure.CellX) % BlockGrid.Side != 0 || (cellY - enclosure.CellY) % BlockGrid.Side != 0)
            throw new Refusal("The anchor stays on the corner of a block.");

        // The text is read and written anew, so that what gets stored is a shape that could be
        // read and fenced. Null stays null and stands for the sold shape.
        return new()
        {
            TemplateId = enclosure.TemplateId, Rotation = enclosure.Rotation, CellX = cellX, CellY = cellY,
            Cells = cells is null ? null
                : EnclosureShape.Write(EnclosureShape.Read(cells) ?? throw new Refusal("No fence can stand on that.")),
        };
    }

    /// <summary>
    /// Shape and anchor are copied together, because the cells are counted from the anchor and
    /// either one alone would displace the fence.
    /// </summary>
    private void Reshape(Enclosure enclosure, Enclosure draft, int blocksAdded)
    {
        var template = kind[enclosure.TemplateId];
        (enclosure.Cells, enclosure.CellX, enclosure.CellY) = (draft.Cells, draft.CellX, draft.CellY);
        // The count changes first, since DecoSpace below is worked out from the new one. Space
        // instead moves by the difference of one block.
        enclosure.Extensions += blocksAdded;
        enclosure.Space += blocksAdded * SpaceOfBlock(template);
        enclosure.DecoSpace = Housing.DecoSpace(template.DecoSpace, template.DecoSpaceIncrease, enclosure.Extensions);
    }

    private int SpaceOfBlock(EnclosureRow template) => Housing.SpaceOfExtension(template.IsAquarium, name => constants[name]);

    /// <summary>
    /// An animal whose template isn't found as a species takes no room instead of causing a
    /// failure.
    /// </summary>
    private int SpaceOf(Animal animal) => (species.Find(animal.TemplateId) as SpeciesRow)?.NeededSpace ?? 0;

    /// <summary>
    /// As a set of plain pairs, so that the commands can compare shapes regardless of the order of
    /// their cells.
    /// </summary>
    private HashSet<(int X, int Y)> CellsOf(Park park, Enclosure enclosure) =>
        [.. sites.CellsOf(park, enclosure).Select(static cell => (cell.X, cell.Y))];
}
