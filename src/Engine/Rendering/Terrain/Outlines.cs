namespace Halvorn.Engine.Rendering.Terrain;

/// <summary>How far inside its dry floor a place is, up to one cell. A shader draws the rim from it.</summary>
internal static class Outlines
{
    private const int Fine = Shares.TexelsPerCell;

    /// <summary>Fills in the texels of a patch that have a floor, 255 for a cell or more.</summary>
    public static void Draw(Ground ground, Patch patch, Span<byte> texels, int channel)
    {
        Span<(int X, int Z)> outside = stackalloc (int, int)[8];
        for (var z = 0; z < patch.Depth; z++)
        for (var x = 0; x < patch.Width; x++)
        {
            if (ground.FloorAt(patch.X + x, patch.Z + z) is not (> 0 and var floor)) continue;
            var count = 0;
            for (var j = -1; j <= 1; j++)
            for (var i = -1; i <= 1; i++)
                if (ground.FloorAt(patch.X + x + i, patch.Z + z + j) != floor) outside[count++] = (i, j);

            for (var j = 0; j < Fine; j++)
            for (var i = 0; i < Fine; i++)
            {
                var nearest = 1f;
                foreach (var cell in outside[..count]) nearest = Math.Min(nearest, float.Hypot(Gap(i, cell.X), Gap(j, cell.Z)));
                texels[(x * Fine + i + (z * Fine + j) * patch.Width * Fine) * Shares.Channels + channel] = (byte)(nearest * 255);
            }
        }
    }

    /// <summary>From the middle of a texel to the cell before, at or behind its own, along one axis.</summary>
    private static float Gap(int texel, int side) => side == 0 ? 0 : (side < 0 ? texel + 0.5f : Fine - texel - 0.5f) / Fine;
}
