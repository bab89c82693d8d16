namespace Halvorn.Engine.Rendering.Terrain;

/// <summary>What lies on a cell, from below to above. The topmost soil is seen, and paving on it.</summary>
public enum GroundLayer
{
    /// <summary>What the land itself is; water too.</summary>
    Land,

    /// <summary>The floor of an enclosure.</summary>
    Floor,

    /// <summary>Paths.</summary>
    Paving,
}
