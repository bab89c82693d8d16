namespace Halvorn.Engine.Rendering.Drawing;

/// <summary>Where each texture is bound, so that all shaders find it under its name.</summary>
internal static class TextureUnits
{
    public const int Shadows = 0, Lamps = 1, Extras = 2, Picture = 3, Glow = 4, GroundShares = 5, GroundSoils = 6, GroundCovers = 7,
        GroundPaints = 8, GroundTiles = 9, Stamps = 10;

    /// <summary>Where textures are made and changed, so that what the shaders read stays bound.</summary>
    public const int Workbench = 15;

    public static readonly string[] Names =
        ["shadows", "lamps", "extras", "picture", "glow", "groundShares", "groundSoils", "groundCovers", "groundPaints",
        "groundTiles", "stamps"];
}
