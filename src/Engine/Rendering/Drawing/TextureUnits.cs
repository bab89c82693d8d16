namespace Halvorn.Engine.Rendering.Drawing;

/// <summary>Where each texture is bound, so that all shaders find it under its name.</summary>
internal static class TextureUnits
{
    public const int Shadows = 0, Lamps = 1, Bones = 2, Dyes = 3, Picture = 4, Glow = 5, GroundShares = 6, GroundSoils = 7, GroundCovers = 8,
        GroundPaints = 9, GroundTiles = 10;

    /// <summary>Where textures are made and changed, so that what the shaders read stays bound.</summary>
    public const int Workbench = 15;

    public static readonly string[] Names =
        ["shadows", "lamps", "bones", "dyes", "picture", "glow", "groundShares", "groundSoils", "groundCovers", "groundPaints",
        "groundTiles"];
}
