using Halvorn.Engine.Rendering.Drawing;

namespace Halvorn.Engine.Rendering;

/// <summary>A picture that cameras draw into. Others may draw it on a window.</summary>
public sealed class RenderTexture(int width, int height) : IDisposable
{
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
