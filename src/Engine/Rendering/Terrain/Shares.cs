namespace Halvorn.Engine.Rendering.Terrain;

/// <summary>
/// How much of the surroundings of a place is water, or paved: cells, blurred. A shader cuts the share at one half, which rounds every
/// corner and gives crisp borders at any distance. Depth of water and foam come from the same number.
/// </summary>
/// <param name="softness">How soft the borders are, in cells.</param>
internal sealed class Shares(Func<int, int, bool> counts, float softness)
{
    public const int TexelsPerCell = 4;

    /// <summary>Bytes of a texel: paving, water, the way to the outline of a floor, and one to fill it up.</summary>
    public const int Channels = 4;

    /// <summary>How far beyond a cell its share is felt.</summary>
    public const int Reach = 2;

    private const int Around = 2 * Reach + 1;

    /// <summary>For each texel of a cell, how much the cells around count along one axis.</summary>
    private readonly float[][] weights =
        [.. Enumerable.Range(0, TexelsPerCell).Select(texel => Weights((texel + 0.5f) / TexelsPerCell, softness))];

    /// <summary>The share around a place in cells.</summary>
    public float At(float x, float z)
    {
        var (cellX, cellZ) = ((int)MathF.Floor(x), (int)MathF.Floor(z));
        Span<bool> around = stackalloc bool[Around * Around];
        return Same(cellX, cellZ, around) is { } same
            ? same : Sum(around, Weights(x - cellX, softness), Weights(z - cellZ, softness));
    }

    /// <summary>Fills in the texels of a patch, 255 for a whole share.</summary>
    /// <param name="texels">Of each, one channel is written.</param>
    public void Draw(Patch patch, Span<byte> texels, int channel)
    {
        Span<bool> around = stackalloc bool[Around * Around];
        for (var z = 0; z < patch.Depth; z++)
        for (var x = 0; x < patch.Width; x++)
        {
            var same = Same(patch.X + x, patch.Z + z, around);
            for (var j = 0; j < TexelsPerCell; j++)
            for (var i = 0; i < TexelsPerCell; i++)
            {
                var at = x * TexelsPerCell + i + (z * TexelsPerCell + j) * patch.Width * TexelsPerCell;
                texels[at * Channels + channel] = (byte)((same ?? Sum(around, weights[i], weights[j])) * 255 + 0.5f);
            }
        }
    }

    /// <summary>Looks at the cells around one; the share if they are all alike.</summary>
    private float? Same(int cellX, int cellZ, Span<bool> around)
    {
        for (var i = 0; i < around.Length; i++) around[i] = counts(cellX + i % Around - Reach, cellZ + i / Around - Reach);
        return around.IndexOf(!around[0]) < 0 ? around[0] ? 1 : 0 : null;
    }

    private static float Sum(ReadOnlySpan<bool> around, float[] across, float[] along)
    {
        var share = 0f;
        for (var i = 0; i < around.Length; i++)
            if (around[i]) share += across[i % Around] * along[i / Around];
        return Math.Min(share, 1);
    }

    private static float[] Weights(float at, float softness)
    {
        float[] weights = [.. Enumerable.Range(-Reach, Around).Select(cell => Below((at - cell) / softness) - Below((at - cell - 1) / softness))];
        var sum = weights.Sum();
        return [.. weights.Select(weight => weight / sum)];
    }

    /// <summary>The share of a bell curve that lies below a place, to four digits.</summary>
    private static float Below(float x)
    {
        var t = 1 / (1 + 0.2316419f * MathF.Abs(x));
        var above = 0.3989423f * MathF.Exp(-x * x / 2)
            * t * (0.3193815f + t * (-0.3565638f + t * (1.781478f + t * (-1.821256f + t * 1.330274f))));
        return x > 0 ? 1 - above : above;
    }
}
