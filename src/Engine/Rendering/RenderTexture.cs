using Halvorn.Engine.Rendering.Drawing;

namespace Halvorn.Engine.Rendering;

/// <summary>A picture that cameras draw into. Others may draw it on a window.</summary>
public sealed class RenderTexture(int width, int height) : IDisposable
{
    /// <summary>
    /// Pixels that have room for a length. Powers of two are a special case to some drivers, which then translate their shaders once more.
    /// </summary>
    public static int SideFor(float length) => (int)MathF.Ceiling(length) is var side && int.IsPow2(side) ? side + 1 : side;

    public int Width => width;
    public int Height => height;

    /// <summary>
    /// Its number in OpenGL, with four bytes a pixel, colours multiplied by their opacity and the lowest line first; 0 until it is drawn.
    /// </summary>
    public uint Texture => Picture?.Texture ?? 0;

    internal RenderTarget? Picture { get; set; }

    public void Dispose()
    {
        Picture?.Dispose();
        Picture = null;
    }
}
