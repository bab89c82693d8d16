using Halvorn.Core.Cells;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Placing;
using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Server.Features.Debris;
using Halvorn.Fennic.Server.Features.Decorations;
using Halvorn.Fennic.Server.Features.Enclosures;
using Halvorn.Fennic.Server.Features.Extensions;
using Halvorn.Fennic.Server.Features.Grounds;
using Halvorn.Fennic.Server.Features.Items;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Terrain;

namespace Halvorn.Fennic.Server.Features.Placing;

/// <summary>Looks at every place that a player chooses for something, by the rules that his ghost has shown him.</summary>
internal sealed class Sites(Tables tables, ParkTemplates parks, Catalogue catalogue) : IFeature
{
    private static readonly string[] Kinds = ["buildings", "decorations", "enclosures", "objects", "debris"];

    private readonly Dictionary<string, Size> sizes = Kinds.SelectMany(tables.Read<Size>).ToDictionary(size => size.Id);
    private readonly IReadOnlyList<TerrainRow> waters = [.. tables.Read<TerrainRow>("terrain").Where(terrain => terrain.IsWater)];

    /// <summary>No thing of the tables reaches farther from its anchor.</summary>
    private int Reach => field > 0 ? field : field = sizes.Values.Max(size => Math.Max(size.Width, size.Height));

    /// <summary>Refuses unless all of them may stand where they say that they do.</summary>
    /// <param name="arrives">They haven't been in this park so far, and may be made for others.</param>
    /// <param name="wasPaved">A path has just been taken up there.</param>
    public void Check(Park park, IReadOnlyList<ParkObject> placed, PlacementRule rule, bool arrives, bool wasPaved = false)
    {
        var shapes = placed.Select(thing => CellsOf(park, thing)).ToList();
        var area = CellSet.FromCells(shapes.SelectMany(cells => cells)).Bounds;
        var site = Survey(park, placed, area);
        if (wasPaved) site.Occupy(area.X, area.Y, area.Width, area.Height, Occupants.Path);
        foreach (var (thing, cells) in placed.Zip(shapes))
        {
            if (arrives && !catalogue[Catalogue.IdOf(thing.TemplateId)].ParkTypes.Contains(park.State.Type))
                throw new Refusal($"{thing.TemplateId} is not for this park.");
            if (!PlacementRule.IsRotation(thing.Rotation)) throw new Refusal("Things are turned by quarters.");

            var footing = FootingOf(thing);
            if (cells.FirstOrDefault(cell => !rule.Allows(site, footing, cell.X, cell.Y)) is { } refused)
                throw new Refusal($"{thing.TemplateId} can't stand on the cell {refused}.");
            foreach (var cell in cells) site.Occupy(cell.X, cell.Y, 1, 1, Occupants.Thing);
        }
    }

    /// <summary>Refuses unless an enclosure may take these cells as well.</summary>
    public void CheckGrowth(Park park, Enclosure enclosure, CellSet cells)
    {
        var (site, footing) = (Survey(park, [enclosure], cells.Bounds), FootingOf(enclosure));
        if (cells.FirstOrDefault(cell => !PlacementRule.Extension.Allows(site, footing, cell.X, cell.Y)) is { } refused)
            throw new Refusal($"{enclosure.TemplateId} can't grow onto the cell {refused}.");
    }

    /// <summary>Refuses if debris or a pond is on any of these cells of the Animal Hospital's meadow.</summary>
    public void CheckMeadow(Park park, Enclosure meadow, CellSet cells)
    {
        var site = Survey(park, [meadow], cells.Bounds);
        if (cells.FirstOrDefault(cell => !PlacementRule.IsClearMeadow(site, cell.X, cell.Y)) is { } refused)
            throw new Refusal($"The meadow isn't clear at the cell {refused}.");
    }

    /// <summary>What it covers, as it is turned and as it has grown.</summary>
    public CellSet CellsOf(Park park, ParkObject thing)
    {
        var (width, height) = SizeOf(park, thing);
        return GrownShape(thing) ?? new(thing.CellX, thing.CellY, width, height);
    }

    public IEnumerable<ExtensionRow> OwnLand(ParkState state) =>
        parks.ExtensionsOf(state.TemplateId).Where(land => state.UnlockedExtensions.Contains(land.Id));

    public bool IsOnOwnLand(Park park, ParkObject thing) => OwnLand(park.State).Any(land => land.Covers(thing.CellX, thing.CellY));

    /// <summary>All that minds which terrain is under it.</summary>
    public IEnumerable<(ParkObject Thing, CellSet Cells, Footing Footing)> Footprints(Park park) =>
        park.Seen<Building>().Concat<ParkObject>(park.Seen<Decoration>()).Concat(park.Seen<Enclosure>())
            .Where(thing => sizes.ContainsKey(thing.TemplateId)).Select(thing => (thing, CellsOf(park, thing), FootingOf(thing)));

    /// <summary>Nothing is where it would stand, and there is no pond, or at sea no island.</summary>
    public bool IsUntouched(Park park, ParkObject thing)
    {
        var cells = CellsOf(park, thing);
        var site = Survey(park, [thing], cells.Bounds);
        return cells.All(cell => site.OccupantsAt(cell.X, cell.Y) == Occupants.None && site.IsWater(cell.X, cell.Y) == IsAtSea(park));
    }

    private bool IsAtSea(Park park) => waters.Any(water => water.BaseForPark.Contains(park.State.TemplateId));

    private StoredSite Survey(Park park, IReadOnlyList<ParkObject> placed, Rectangle2D area)
    {
        var (state, own) = (park.State, placed.ToHashSet());
        var site = new StoredSite(area, IsAtSea(park));
        foreach (var land in OwnLand(state)) site.Unlock(land.CellX, land.CellY, land.Width, land.Height);
        foreach (var (terrain, packed) in state.Terrain ?? [])
        foreach (var part in TerrainMap.Unpack(packed) ?? [])
            site.Paint(part.X, part.Y, part.Width, part.Height, waters.Any(water => water.Id == terrain));
        foreach (var land in OwnLand(state).Where(land => land.OverrideTerrain is not null))
            site.Paint(land.CellX, land.CellY, land.Width, land.Height, waters.Any(water => water.Id == land.OverrideTerrain));

        var reach = Math.Max(Reach, state.Type.NavRectSize());
        var (left, right, front, back) = (area.X - reach, area.X2, area.Y - reach, area.Y2);
        foreach (var tile in Near(park.Seen<Ground>()))
            Add(tile, Occupants.Path | (tile.TemplateId == placed[0].TemplateId ? Occupants.SamePath : 0));
        // An enclosure may have grown in any direction.
        foreach (var thing in Near(park.Seen<Building>()).Concat(Near(park.Seen<Decoration>())).Concat(Near(park.Seen<DebrisPile>()))
                     .Concat(park.Seen<Enclosure>()))
            Add(thing, Occupants.Thing);
        return site;

        IEnumerable<ParkObject> Near(IEnumerable<ParkObject> things) =>
            things.Where(thing => thing.CellY > front && thing.CellY < back && thing.CellX > left && thing.CellX < right);

        void Add(ParkObject other, Occupants kind)
        {
            if (own.Contains(other)) return;

            if (GrownShape(other) is { } shape)
                foreach (var cell in shape) site.Occupy(cell.X, cell.Y, 1, 1, kind);
            else
            {
                var (width, height) = SizeOf(park, other);
                site.Occupy(other.CellX, other.CellY, width, height, kind);
            }
        }
    }

    private Footing FootingOf(ParkObject thing) =>
        catalogue[Catalogue.IdOf(thing.TemplateId)].ConstructionInfo is { } plan ? new(plan.WaterPlaceable, plan.GroundPlaceable) : default;

    /// <summary>As it is turned. What the tables no longer know is in nobody's way: the game doesn't show it either.</summary>
    private (int Width, int Height) SizeOf(Park park, ParkObject thing) =>
        thing is Ground ? (park.State.Type.NavRectSize(), park.State.Type.NavRectSize())
        : sizes.GetValueOrDefault(thing.TemplateId) is not { } size ? (0, 0)
        : thing.Rotation % 180 == 0 ? (size.Width, size.Height)
        : (size.Height, size.Width);

    /// <summary>The cells of an enclosure that no longer has the shape that it is sold in. A damaged shape counts as that one.</summary>
    private static CellSet? GrownShape(ParkObject thing)
    {
        if (EnclosureShape.Read((thing as Enclosure)?.Cells) is not { } shape) return null;

        // Unturned, the anchor may lie anywhere in the shape; turned, it is always its corner.
        shape.RotateAround(0, 0, thing.Rotation * Math.PI / 180);
        var anchor = thing.Rotation % 360 == 0 ? Cell.Empty : shape.GetTopLeftCell();
        return shape.Translated(thing.CellX - anchor.X, thing.CellY - anchor.Y);
    }

    private sealed record Size(string Id, int Width, int Height);
}
