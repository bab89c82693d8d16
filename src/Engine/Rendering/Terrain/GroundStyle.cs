namespace Halvorn.Engine.Rendering.Terrain;

/// <summary>How ground is drawn; the numbers are known to ground.glsl.</summary>
public enum GroundStyle
{
    /// <summary>Grass, sand, earth, snow: colours that drift into each other.</summary>
    Soil,

    /// <summary>Sinks below the rest and has a shore.</summary>
    Water,

    /// <summary>Laid slabs, each with its own shade.</summary>
    Slabs,
    Bricks,
    Planks,
    Cobbles,

    /// <summary>Loose stones that are walked on.</summary>
    Gravel,

    /// <summary>A flower on each tile.</summary>
    Mosaic,

    /// <summary>A star on some of the slabs.</summary>
    Stars,

    /// <summary>Large slabs with veins.</summary>
    Marble,
}
