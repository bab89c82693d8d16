namespace Halvorn.Engine.Rendering.Terrain;

/// <summary>What lies above the ground, which decides where it ends; the numbers are known to raised.frag.</summary>
internal enum RaisedPart
{
    /// <summary>Ends with its cells.</summary>
    Floor,

    /// <summary>A path; ends at its kerb.</summary>
    Deck,

    /// <summary>Land; ends at the water.</summary>
    Slab,
}
