/*
 * Collects what a camera draws in a canvas with depth, then turns it into a finished picture in a
 * framebuffer of the caller. Begin comes first, the drawing of the scene next and Finish last.
 * Finish passes the canvas on to light, spreads a glow from it in two passes at a quarter of the
 * size, and combines both in one shader.
 */
using System.Drawing;
using System.Numerics;
using Halvorn.Engine.Rendering.Graphics;
using Silk.NET.OpenGL;

namespace Halvorn.Engine.Rendering;

/// <summary>The light that reaches a camera, on its way to a picture.</summary>
internal sealed class CameraPicture(GL gl, int width, int height, Quality quality) : IDisposable
{
    private readonly RenderTarget canvas = RenderTarget.WithDepth(gl, width, height, quality.Samples);
    private readonly RenderTarget light = RenderTarget.Colour(gl, width, height);
    /// <summary>
    /// A quarter of each side, so 1920 x 1080 becomes 480 x 270; the bound of 1 keeps sides under 4
    /// pixels from becoming 0.
    /// </summary>
    private readonly RenderTarget glowAcross = RenderTarget.Colour(gl, Math.Max(width / 4, 1), Math.Max(height / 4, 1));
    private readonly RenderTarget glow = RenderTarget.Colour(gl, Math.Max(width / 4, 1), Math.Max(height / 4, 1));

    public int Width => width;
    public int Height => height;

    public void Begin(Vector4 background)
    {
        canvas.Draw();
        gl.ClearColor(background.X, background.Y, background.Z, background.W);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
    }

    /// <summary>Turns the light into a picture in a part of the target.</summary>
    public void Finish(ShaderSet shaders, Rectangle area, uint target, float glowStrength)
    {
        canvas.CopyTo(light);
        if (glowStrength > 0)
        {
            // One step is one pixel of the small picture, first across and then upwards. The
            // second pass reads what the first wrote, so they can't change places.
            Spread(light, glowAcross, new Vector2(1f / glow.Width, 0), 0.85f);
            Spread(glowAcross, glow, new Vector2(0, 1f / glow.Height), 0);
        }

        // The passes above drew into targets of their own, so framebuffer and viewport must be set
        // again here.
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);
        gl.Viewport(area.X, area.Y, (uint)area.Width, (uint)area.Height);
        shaders.Finish.Use();
        Bind(TextureUnits.Picture, light);
        Bind(TextureUnits.Glow, glow);
        shaders.Finish.Set("glowStrength", glowStrength);
        shaders.Finish.Set("cornerShade", 0.42f);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);

        void Spread(RenderTarget from, RenderTarget to, Vector2 direction, float threshold)
        {
            to.Draw();
            shaders.Glow.Use();
            Bind(TextureUnits.Picture, from);
            shaders.Glow.Set("direction", direction);
            shaders.Glow.Set("threshold", threshold);
            gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        }
    }

    /// <summary>
    /// Frees its own four targets; the one given to Finish stays with the caller.
    /// </summary>
    public void Dispose()
    {
        canvas.Dispose();
        light.Dispose();
        glowAcross.Dispose();
        glow.Dispose();
    }

    private void Bind(int unit, RenderTarget picture)
    {
        // BindTexture acts on the active unit, so the unit has to be chosen first.
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        gl.BindTexture(TextureTarget.Texture2D, picture.Texture);
    }
}
