namespace Halvorn.Engine.Rendering;

/// <summary>A picture that cameras draw into. Others may draw it on a window or on a model.</summary>
public sealed class RenderTexture(int width, int height)
{
    public int Width => width;
    public int Height => height;

    /// <summary>Its number in OpenGL, with colours multiplied by their opacity and the lowest line first; 0 until something is drawn.</summary>
    public uint Texture { get; internal set; }
}
