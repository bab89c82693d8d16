/*
 * Wraps one framebuffer and the storage behind it, so that one step can draw a picture and a later
 * one can use it. Colour, WithDepth and Shadow go through the private constructor, which leaves
 * the new framebuffer bound; they attach their storage to that binding and end in Checked.
 * Afterwards Draw directs drawing into the picture, Bind offers its texture to shaders, CopyTo
 * blits its colours elsewhere and Read fetches them into memory. These methods do not restore the
 * bindings they change, so callers must bind what they need next.
 */
using System.Drawing;
using Silk.NET.OpenGL;

namespace Halvorn.Engine.Rendering.Drawing;

/// <summary>A picture that is drawn into and then read by a later step.</summary>
internal sealed class RenderTarget : IDisposable
{
    private readonly GL gl;
    /// <summary>
    /// Renderbuffers from WithDepth, kept so that Dispose can delete them; the other factories
    /// leave this empty and hold a texture instead.
    /// </summary>
    private readonly List<uint> storages = [];

    private RenderTarget(GL gl, int width, int height)
    {
        (this.gl, Width, Height) = (gl, width, height);
        Buffer = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, Buffer);
    }

    public uint Buffer { get; }
    public int Width { get; }
    public int Height { get; }
    /// <summary>
    /// Stays 0 for targets from WithDepth, whose colours reach a shader only after CopyTo.
    /// </summary>
    public uint Texture { get; private set; }

    public static unsafe RenderTarget Colour(GL gl, int width, int height, InternalFormat format = InternalFormat.Rgba16f)
    {
        var target = new RenderTarget(gl, width, height) { Texture = NewTexture(gl) };
        // The null only reserves memory: the pixels are undefined until something is cleared or
        // drawn. This works on the texture that NewTexture left bound.
        gl.TexImage2D(TextureTarget.Texture2D, 0, format, (uint)width, (uint)height, 0, PixelFormat.Rgba, PixelType.Float, null);
        gl.FramebufferTexture2D(
            FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, target.Texture, 0);
        return target.Checked();
    }

    /// <summary>Colour and depth, with smoothed edges if there is more than one sample; copied to another target to be read.</summary>
    public static RenderTarget WithDepth(GL gl, int width, int height, int samples, InternalFormat colour)
    {
        var target = new RenderTarget(gl, width, height);
        foreach (var (format, place) in new[] {
            (colour, FramebufferAttachment.ColorAttachment0),
            (InternalFormat.DepthComponent24, FramebufferAttachment.DepthAttachment) })
        {
            var storage = gl.GenRenderbuffer();
            gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, storage);
            // One sample is turned into 0, which means plain storage, while 4 stays 4. Both
            // attachments need the same count, or the framebuffer is incomplete.
            gl.RenderbufferStorageMultisample(
                RenderbufferTarget.Renderbuffer, (uint)(samples > 1 ? samples : 0), format, (uint)width, (uint)height);
            gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, storage);
            target.storages.Add(storage);
        }
        return target.Checked();
    }

    public static unsafe RenderTarget Shadow(GL gl, int size)
    {
        var target = new RenderTarget(gl, size, size) { Texture = NewTexture(gl) };
        gl.TexImage2D(
            TextureTarget.Texture2D, 0, InternalFormat.DepthComponent16, (uint)size, (uint)size, 0, PixelFormat.DepthComponent,
            PixelType.Float, null);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)GLEnum.ClampToBorder);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)GLEnum.ClampToBorder);
        // Depth 1 is the farthest there is, so a lookup beyond the edge finds nothing in front of
        // it. SunMap.Nowhere counts on this.
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureBorderColor, [1f, 1f, 1f, 1f]);
        // Lookups now give the result of comparing two depths, not the depth itself.
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareMode, (int)GLEnum.CompareRefToTexture);
        gl.FramebufferTexture2D(
            FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, target.Texture, 0);
        // There is no colour attachment, and a draw buffer that names a missing one makes the
        // framebuffer incomplete in OpenGL 3.3.
        gl.DrawBuffer(DrawBufferMode.None);
        // OpenGL 3.3 refuses it otherwise; from 4.1 on it does not mind.
        gl.ReadBuffer(ReadBufferMode.None);
        return target.Checked();
    }

    /// <summary>
    /// Leaves the new texture bound, as the factories need for the TexImage2D that follows. Whoever
    /// calls this has to delete it.
    /// </summary>
    public static uint NewTexture(GL gl, bool smooth = true)
    {
        var texture = gl.GenTexture();
        var filter = (int)(smooth ? GLEnum.Linear : GLEnum.Nearest);
        gl.ActiveTexture(TextureUnit.Texture0 + TextureUnits.Workbench);
        gl.BindTexture(TextureTarget.Texture2D, texture);
        // The filter that OpenGL starts with wants mipmaps; without them the texture would count
        // as incomplete.
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, filter);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, filter);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)GLEnum.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)GLEnum.ClampToEdge);
        return texture;
    }

    public void Draw()
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, Buffer);
        // The viewport does not belong to the framebuffer, so it has to be set along with it.
        gl.Viewport(0, 0, (uint)Width, (uint)Height);
    }

    public void Bind(int unit)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        gl.BindTexture(TextureTarget.Texture2D, Texture);
    }

    public void CopyTo(RenderTarget other) => CopyTo(other.Buffer, new Rectangle(0, 0, other.Width, other.Height));

    /// <summary>
    /// Stretches the whole picture over the area, colours only, without depth. OpenGL demands equal
    /// sizes when the source has several samples.
    /// </summary>
    public void CopyTo(uint other, Rectangle area)
    {
        // A picture that keeps its size needs no shader.
        var filter = area.Size == new Size(Width, Height) ? BlitFramebufferFilter.Nearest : BlitFramebufferFilter.Linear;
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, Buffer);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, other);
        gl.BlitFramebuffer(0, 0, Width, Height, area.Left, area.Top, area.Right, area.Bottom, ClearBufferMask.ColorBufferBit, filter);
    }

    /// <summary>Its pixels, with colours that are no longer multiplied by their opacity.</summary>
    public Rendering.Texture Read()
    {
        var texture = new Rendering.Texture(Width, Height);
        // OpenGL cannot read pixels straight from a framebuffer with several samples; such a
        // target goes through CopyTo first.
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, Buffer);
        gl.PixelStore(PixelStoreParameter.PackAlignment, 1);
        gl.ReadPixels(0, 0, (uint)Width, (uint)Height, PixelFormat.Rgba, PixelType.UnsignedByte, texture.Pixels);
        var pixels = texture.Pixels;
        // Steps through pixels of four bytes, opacity last and left as it is. With opacity 128, a
        // colour of 64 becomes 64 * 255 / 128 = 127, and one of 200 would give 398 and is held at
        // 255. Opacity 0 would divide by zero and 255 changes nothing, so both are passed over.
        for (var i = 0; i < pixels.Length; i += 4)
            for (var channel = i; channel < i + 3; channel++)
                if (pixels[i + 3] is > 0 and < 255 and var opacity) pixels[channel] = (byte)Math.Min(pixels[channel] * 255 / opacity, 255);
        return texture;
    }

    public void Dispose()
    {
        gl.DeleteFramebuffer(Buffer);
        if (Texture != 0) gl.DeleteTexture(Texture);
        foreach (var storage in storages) gl.DeleteRenderbuffer(storage);
    }

    /// <summary>
    /// Judges the framebuffer that is bound, so nothing else may be bound between the constructor
    /// and this call.
    /// </summary>
    private RenderTarget Checked() => gl.CheckFramebufferStatus(FramebufferTarget.Framebuffer) == GLEnum.FramebufferComplete
        ? this : throw new InvalidOperationException("The graphics driver refuses this kind of picture.");
}
