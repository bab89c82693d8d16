using Halvorn.Core.Cells;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Placing;
using Halvorn.Fennic.Server.Content;
using Halvorn.Fennic.Server.Features.Enclosures;
using Halvorn.Fennic.Server.Features.Grounds;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Products;

namespace Halvorn.Fennic.Server.Features.Placing;

/// <summary>Looks at every place that a player chooses for something, by the rules that his ghost has shown him.</summary>
internal sealed class Sites(Tables tables, ParkTemplates parks, Catalogue catalogue) : IFeature
{
    private static readonly string[] Kinds = ["buildings", "decorations", "enclosures", "debris"];

    private readonly Dictionary<string, Size> sizes = Kinds.SelectMany(tables.Read<Size>).ToDictionary(size => size.Id);
    private readonly IReadOnlyList<Terrain> waters = [.. tables.Read<Terrain>("terrain").Where(terrain => terrain.IsWater)];

    /// <summary>Refuses unless it may stand where it says that it does.</summary>
    /// <param name="arrives">It hasn't been in this park so far, and may be made for others.</param>
    public void Check(Park park, ParkObject placed, PlacementRule rule, bool arrives)
    {
        var product = catalogue[$"product_{placed.TemplateId}"];
        if (arrives && !product.ParkTypes.Contains(park.State.Type)) throw new Refusal($"{placed.TemplateId} is not for this park.");
        if (!PlacementRule.IsRotation(placed.Rotation)) throw new Refusal("Things are turned by quarters.");

        var plan = product.ConstructionInfo!;
        var footing = new Footing(plan.WaterPlaceable, plan.GroundPlaceable);
        var cells = CellsOf(park, placed);
        var site = Survey(park, placed, cells.Bounds);
        if (cells.FirstOrDefault(cell => !rule.Allows(site, footing, cell.X, cell.Y)) is { } refused)
            throw new Refusal($"{placed.TemplateId} can't stand on the cell {refused}.");
    }

    private StoredSite Survey(Park park, ParkObject placed, Rectangle2D area)
    {
        var state = park.State;
        var site = new StoredSite(area, atSea: waters.Any(water => water.BaseForPark.Contains(state.TemplateId)));
        foreach (var land in parks.ExtensionsOf(state.TemplateId).Where(land => state.UnlockedExtensions.Contains(land.Id)))
            site.Unlock(land.CellX, land.CellY, land.Width, land.Height);

        foreach (var (terrain, blob) in state.Terrain ?? [])
        foreach (var (x, y, width, height) in TerrainBlob.Read(Convert.FromBase64String(blob)) ?? [])
            site.Paint(x - TerrainBlob.Margin, y - TerrainBlob.Margin, width, height, waters.Any(water => water.Id == terrain));

        foreach (var tile in park.Grounds) Add(tile, Occupants.Path | (tile.TemplateId == placed.TemplateId ? Occupants.SamePath : 0));
        foreach (var thing in park.Buildings.Concat<ParkObject>(park.Decorations).Concat(park.Enclosures).Concat(park.Debris))
            Add(thing, Occupants.Thing);
        return site;

        void Add(ParkObject other, Occupants kind)
        {
            if (other == placed) return;

            if (GrownShape(other) is { } shape)
                foreach (var cell in shape) site.Occupy(cell.X, cell.Y, 1, 1, kind);
            else
            {
                var (width, height) = SizeOf(park, other);
                site.Occupy(other.CellX, other.CellY, width, height, kind);
            }
        }
    }

    private CellSet CellsOf(Park park, ParkObject thing)
    {
        var (width, height) = SizeOf(park, thing);
        return GrownShape(thing) ?? new(thing.CellX, thing.CellY, width, height);
    }

    /// <summary>As it is turned. What the tables no longer know is in nobody's way: the game doesn't show it either.</summary>
    private (int Width, int Height) SizeOf(Park park, ParkObject thing) =>
        thing is Ground ? (park.State.Type.NavRectSize(), park.State.Type.NavRectSize())
        : sizes.GetValueOrDefault(thing.TemplateId) is not { } size ? (0, 0)
        : thing.Rotation % 180 == 0 ? (size.Width, size.Height)
        : (size.Height, size.Width);

    /// <summary>The cells of an enclosure that no longer has the shape that it is sold in. A damaged shape counts as that one.</summary>
    private static CellSet? GrownShape(ParkObject thing)
    {
        if (thing is not Enclosure { Cells: { } packed }) return null;

        var shape = new CellSet(0, 0, 0, 0);
        try
        {
            if (!shape.DeserializeCompactInt(new(new MemoryStream(Convert.FromBase64String(packed))))) return null;
        }
        catch (Exception error) when (error is IOException or InvalidDataException or FormatException) { return null; }

        // Unturned, the anchor may lie anywhere in the shape; turned, it is always its corner.
        shape.RotateAround(0, 0, thing.Rotation * Math.PI / 180);
        var anchor = thing.Rotation % 360 == 0 ? Cell.Empty : shape.GetTopLeftCell();
        return shape.Translated(thing.CellX - anchor.X, thing.CellY - anchor.Y);
    }

    private sealed record Size(string Id, int Width, int Height);

    private sealed record Terrain(string Id, bool IsWater, IReadOnlyList<string> BaseForPark);
}
