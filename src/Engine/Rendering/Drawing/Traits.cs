namespace Halvorn.Engine.Rendering.Drawing;

/// <summary>What a thing needs beyond its plain paint. Each is a switch of the shaders.</summary>
[Flags]
internal enum Traits
{
    None = 0,

    /// <summary>Moved by bones.</summary>
    Posed = 1,

    /// <summary>Covered, dirty, grey, half built or with a shining rim.</summary>
    Dressed = 2,

    /// <summary>In other colours than those of its mesh.</summary>
    Dyed = 128,

    /// <summary>With one of the patterns that coats have, or none: the mesh tells which.</summary>
    Coated = 512,

    /// <summary>Moved by the wind.</summary>
    Swaying = 256,

    /// <summary>With a picture on it.</summary>
    Pictured = 4,

    /// <summary>See-through as a whole.</summary>
    Ghost = 8,

    /// <summary>Without light and shade.</summary>
    Flat = 16,

    /// <summary>Ground that is all of one kind.</summary>
    Plain = 32,

    /// <summary>Ground that repeats itself after some cells.</summary>
    Tiled = 64,
}
