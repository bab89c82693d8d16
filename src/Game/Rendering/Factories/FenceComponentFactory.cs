using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Core.Tiles;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Enclosures.Fences;
using Halvorn.Fennic.Park.Definitions;

namespace Halvorn.Fennic.Rendering.Factories;

/// <summary>Builds fences: a section for each corner of an area, and as many along its sides as it takes to close them.</summary>
public sealed class FenceComponentFactory(IVisualElementFactory factory) : AbstractComponentFactory(factory)
{
    /// <summary>A look that covers the whole area in place of its border.</summary>
    private const string Fill = "fill";

    private readonly FenceDefinitionsRepository fenceRepo = ServiceLocator.GetService<FenceDefinitionsRepository>();

    public override void CreateComponent(SceneObject sceneObject, GameEntity entity, GameObjectComponentRef componentref)
    {
        var container = CreateContainer(sceneObject, entity, componentref.id);
        var border = entity.GetModule<BorderModule>()?.GetChunk() ?? TileChunk.buildFromSet(entity.Spatial.OccupiedCells);
        var site = new Site(container, entity, componentref, border);
        if (componentref.variantSuffix == Fill)
        {
            BuildParts(site, static _ => Fill, componentref.missingChance);
            return;
        }
        site.Border.removeAll(Tile.CENTRAL);
        foreach (var tile in border.tiles)
            if (!tile.isEdge && SectionOf(tile) is null)
                Log.Warning($"The fence {componentref.skin} is open at {tile.x} {tile.y}: there is no section for {tile.type}.");
        BuildParts(site, static tile => tile.isEdge ? null : SectionOf(tile), 0);
        BuildParts(site, tile => tile.isEdge && IsEdgeStart(tile, site.Border) ? SectionOf(tile) : null, componentref.missingChance);
    }

    /// <summary>Each section takes the tiles that it covers out of the border, so that the next one begins behind it.</summary>
    /// <param name="choose">Names the section that begins at a tile, if one does.</param>
    /// <param name="missing">How many sections are missing, from 0 to 1.</param>
    private void BuildParts(Site site, Func<Tile, string?> choose, float missing)
    {
        for (var i = 0; i < site.Border.tiles.Count;)
        {
            var tile = site.Border.tiles[i];
            if (choose(tile) is not { } section)
            {
                i++;
                continue;
            }
            // The same gaps whenever it is built.
            if (missing == 0 || new Random(tile.x + 1000 * tile.y).NextDouble() >= missing) Build(site, section, tile);
            Cover(site, section, tile);
            i = 0;
        }
    }

    private void Build(Site site, string section, Tile tile)
    {
        var place = site.Container.Create(section);
        place.Tag = section;
        place.Transform.LocalPosition = new Vector3(tile.x, 0, tile.y);
        CreateVisualObject(place, site.Part, site.Entity, $"{site.Part.skin}.{section}");
    }

    private void Cover(Site site, string section, Tile tile)
    {
        var skin = site.Part.skinConfigAlias is "" ? site.Part.skin : site.Part.skinConfigAlias;
        if (fenceRepo.GetFencePartDef(section, skin) is { } part)
            foreach (var cell in part.Occupation) site.Border.removeTile(tile.x + cell.X, tile.y + cell.Y);
        site.Border.removeTile(tile.x, tile.y);
    }

    /// <summary>Nothing stands before it on its side of the area any more.</summary>
    private static bool IsEdgeStart(Tile tile, TileChunk border) => tile.type is Tile.EDGE_NW or Tile.EDGE_SE
        ? border.getTile(tile.x, tile.y - 1) is null
        : border.getTile(tile.x - 1, tile.y) is null;

    /// <summary>None for a tile where an area is only one cell wide.</summary>
    private static string? SectionOf(Tile tile) => tile.type switch
    {
        Tile.EDGE_NW => "edge_nw",
        Tile.EDGE_NE => "edge_ne",
        Tile.EDGE_SE => "edge_se",
        Tile.EDGE_SW => "edge_sw",
        Tile.CORNER_N => "outer_corner_n",
        Tile.CORNER_E => "outer_corner_e",
        Tile.CORNER_S => "outer_corner_s",
        Tile.CORNER_W => "outer_corner_w",
        Tile.TIP_N => "inner_corner_s",
        Tile.TIP_E => "inner_corner_w",
        Tile.TIP_S => "inner_corner_n",
        Tile.TIP_W => "inner_corner_e",
        _ => null,
    };

    /// <summary>A fence while it is being built.</summary>
    /// <param name="Border">What is still open.</param>
    private readonly record struct Site(SceneObject Container, GameEntity Entity, GameObjectComponentRef Part, TileChunk Border);
}
