using Silk.NET.OpenGL;
using SkiaSharp;
using static SDL.SDL3;

namespace Halvorn.Engine.Windowing;

/// <summary>What the interface is drawn on: Skia on the window's own picture, above whatever is there already.</summary>
public sealed class Paper : IDisposable
{
    /// <summary>Milliseconds after which a picture that nobody has needed leaves the graphics card.</summary>
    private const int Patience = 5000;

    /// <summary>How many pictures as large as the window there may be, before those that nobody needs just now leave at once.</summary>
    private const long Spare = 5;

    /// <summary>Bytes of decoded pictures that stay beside those on the graphics card. Each is read once, when it is sent there.</summary>
    private const int Decoded = 2 << 20;

    /// <summary>Bytes for the letters that have been drawn lately.</summary>
    private const int Letters = 2 << 20;

    private readonly Window window;
    private readonly GRContext context;
    private GRBackendRenderTarget? target;
    private SKSurface? surface;

    public Paper(Window window)
    {
        this.window = window;
        // Under X11 Skia would call EGL without a display of it.
        using var functions = GRGlInterface.Create(name => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name));
        // Without stencils, paths become masks that are kept, and pictures need far less memory beside them.
        var options = new GRContextOptions { GlyphCacheTextureMaximumBytes = Letters, AvoidStencilBuffers = true };
        context = (functions is null ? null : GRContext.CreateGl(functions, options))
            ?? throw new WindowException("The graphics driver can't draw the interface.");
        SKGraphics.SetResourceCacheTotalByteLimit(Decoded);
    }

    /// <summary>Begins to draw, in pixels from the upper left corner.</summary>
    public SKCanvas Begin()
    {
        // Others have drawn with the same OpenGL context meanwhile.
        context.ResetContext();
        if (target is null || target.Width != window.Width || target.Height != window.Height) Fit();
        // However it was left, turned or cut, the next drawing begins afresh.
        surface!.Canvas.RestoreToCount(1);
        surface.Canvas.Save();
        return surface.Canvas;
    }

    public void End()
    {
        surface!.Flush();
        context.Submit();
        context.PurgeUnusedResources(Patience);
    }

    /// <summary>What has been drawn so far in this frame, the scene below included.</summary>
    public SKBitmap Picture()
    {
        var (width, height) = (window.Width, window.Height);
        var picture = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque);
        var pixels = picture.GetPixelSpan();
        window.Gl.BindFramebuffer(FramebufferTarget.Framebuffer, window.Buffer);
        window.Gl.ReadPixels(0, 0, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
        Flip(pixels, width * 4);
        return picture;
    }

    public void Dispose()
    {
        surface?.Dispose();
        target?.Dispose();
        context.Dispose();
    }

    private void Fit()
    {
        surface?.Dispose();
        target?.Dispose();
        target = new GRBackendRenderTarget(
            window.Width, window.Height, 0, 0, new GRGlFramebufferInfo(window.Buffer, SKColorType.Rgba8888.ToGlSizedFormat()));
        context.SetResourceCacheLimit(Spare * window.Width * window.Height * sizeof(uint));
        surface = SKSurface.Create(context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888);
    }

    /// <summary>OpenGL counts rows from below.</summary>
    private static void Flip(Span<byte> pixels, int row)
    {
        var kept = new byte[row];
        for (int above = 0, below = pixels.Length - row; above < below; above += row, below -= row)
        {
            pixels.Slice(above, row).CopyTo(kept);
            pixels.Slice(below, row).CopyTo(pixels[above..]);
            kept.CopyTo(pixels[below..]);
        }
    }
}
