using Silk.NET.OpenGL;

namespace Halvorn.Engine.Windowing;

/// <summary>Stands for the picture of a window that nobody sees.</summary>
internal sealed class MemoryPicture : IDisposable
{
    private readonly GL gl;
    private readonly uint colour, depth;

    public MemoryPicture(GL gl, int width, int height)
    {
        this.gl = gl;
        Buffer = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, Buffer);
        colour = Add(InternalFormat.Rgba8, FramebufferAttachment.ColorAttachment0);
        depth = Add(InternalFormat.Depth24Stencil8, FramebufferAttachment.DepthStencilAttachment);

        uint Add(InternalFormat format, FramebufferAttachment place)
        {
            var storage = gl.GenRenderbuffer();
            gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, storage);
            gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, format, (uint)width, (uint)height);
            gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, place, RenderbufferTarget.Renderbuffer, storage);
            return storage;
        }
    }

    public uint Buffer { get; }

    public void Dispose()
    {
        gl.DeleteFramebuffer(Buffer);
        gl.DeleteRenderbuffer(colour);
        gl.DeleteRenderbuffer(depth);
    }
}
