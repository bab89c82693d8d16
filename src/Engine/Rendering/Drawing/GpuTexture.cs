/*
 * Keeps one texture on the graphics card in step with its source. The constructor only creates it
 * and sets how it wraps; the pixels travel in Bind, and again only when the source's version
 * differs from the one last sent. Bind must be given the source that the constructor got.
 */
using Silk.NET.OpenGL;

namespace Halvorn.Engine.Rendering.Drawing;

/// <summary>A texture in the memory of the graphics card.</summary>
internal sealed class GpuTexture : IDisposable
{
    private readonly GL gl;
    private readonly uint texture;
    private int version;

    public GpuTexture(GL gl, Texture source)
    {
        this.gl = gl;
        texture = RenderTarget.NewTexture(gl, source.Smooth);
        if (!source.Repeats) return;
        // Acts on whichever texture is bound, so it relies on NewTexture leaving the new one
        // bound.
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)GLEnum.Repeat);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)GLEnum.Repeat);
    }

    /// <summary>Makes it the picture that models are drawn with, as it is now.</summary>
    public void Bind(Texture source)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + TextureUnits.Picture);
        gl.BindTexture(TextureTarget.Texture2D, texture);
        if (version == source.Version) return;
        version = source.Version;
        gl.TexImage2D<byte>(
            TextureTarget.Texture2D, 0, InternalFormat.Srgb8Alpha8, (uint)source.Width, (uint)source.Height, 0, PixelFormat.Rgba,
            PixelType.UnsignedByte, source.Pixels);
    }

    public void Dispose() => gl.DeleteTexture(texture);
}
