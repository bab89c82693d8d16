/*
 * Makes a framebuffer with one RGBA colour renderbuffer for Window to draw into when it is
 * offscreen; the size is fixed, so Window.Resize disposes it and makes another.
 */
using Silk.NET.OpenGL;

namespace Halvorn.Engine.Windowing;

/// <summary>Stands for the picture of a window that nobody sees.</summary>
internal sealed class MemoryPicture : IDisposable
{
    private readonly GL gl;
    private readonly uint colours;

    public MemoryPicture(GL gl, int width, int height)
    {
        (this.gl, Buffer, colours) = (gl, gl.GenFramebuffer(), gl.GenRenderbuffer());
        // It is still bound when the constructor returns.
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, Buffer);
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, colours);
        gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, InternalFormat.Rgba8, (uint)width, (uint)height);
        gl.FramebufferRenderbuffer(
            FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, RenderbufferTarget.Renderbuffer, colours);
    }

    public uint Buffer { get; }

    /// <summary>
    /// Needs the OpenGL context, so Window calls it before destroying that.
    /// </summary>
    public void Dispose()
    {
        gl.DeleteFramebuffer(Buffer);
        gl.DeleteRenderbuffer(colours);
    }
}
