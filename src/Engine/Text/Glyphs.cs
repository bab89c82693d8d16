namespace Halvorn.Engine.Text;

/// <summary>A shaped piece of text from left to right, measured for letters of size 1.</summary>
/// <param name="Clusters">The character of the piece that each glyph begins with.</param>
internal sealed record Glyphs(ushort[] Ids, int[] Clusters, float[] Advances, float[] X, float[] Y, float Width)
{
    /// <summary>The width of all glyphs that belong to characters before this one.</summary>
    public float WidthBefore(int character)
    {
        var width = 0f;
        for (var i = 0; i < Clusters.Length; i++)
            if (Clusters[i] < character) width += Advances[i];
        return width;
    }
}
