/*
 * Holds the targets that one camera draws into, and brings the result to the caller's framebuffer.
 * Begin starts a fresh picture, Continue lets a further camera draw over it, and Finish delivers
 * it. The quality decides the way: with Details, the light is kept in floating point and goes
 * through glow and finishing shader; without, the canvas is copied straight to the target. Size
 * and quality are fixed, so CameraShot.MakeRoom replaces the whole object when either changes.
 */
using System.Drawing;
using System.Numerics;
using Silk.NET.OpenGL;

namespace Halvorn.Engine.Rendering.Drawing;

/// <summary>The light that reaches a camera, on its way to a picture.</summary>
internal sealed class CameraPicture(GL gl, int width, int height, Quality quality) : IDisposable
{
    /// <summary>
    /// Rgba16f keeps light brighter than 1 for the finish; Rgba8 cuts it off at 1, which suits
    /// colours that are copied as they are.
    /// </summary>
    private readonly RenderTarget canvas =
        RenderTarget.WithDepth(gl, width, height, quality.Samples, quality.Details ? InternalFormat.Rgba16f : InternalFormat.Rgba8);
    private readonly RenderTarget? light = quality.Details ? RenderTarget.Colour(gl, width, height) : null;
    private readonly RenderTarget? glowAcross = quality.Details ? RenderTarget.Colour(gl, Math.Max(width / 4, 1), Math.Max(height / 4, 1)) : null;
    private readonly RenderTarget? glow = quality.Details ? RenderTarget.Colour(gl, Math.Max(width / 4, 1), Math.Max(height / 4, 1)) : null;
    /// <summary>
    /// Made at the first use of Mask, so a picture without such lines takes no memory for it.
    /// </summary>
    private RenderTarget? mask;

    public int Width => width;
    public int Height => height;
    public Quality Quality => quality;

    /// <summary>Things that are to get a line around them cover it with the colour of that line.</summary>
    public RenderTarget Mask => mask ??= RenderTarget.Colour(gl, width, height, InternalFormat.Rgba8);

    public void Begin(Vector4 background)
    {
        canvas.Draw();
        gl.ClearColor(background.X, background.Y, background.Z, background.W);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit);
    }

    /// <summary>Lets another camera draw over what is there.</summary>
    public void Continue()
    {
        // Colours stay and only depth goes, so nothing drawn earlier can hide what comes now,
        // however near it stood.
        canvas.Draw();
        gl.Clear(ClearBufferMask.DepthBufferBit);
    }

    /// <summary>Turns the light into a picture in a part of the target.</summary>
    public void Finish(ShaderSet shaders, Rectangle area, uint target, float glowStrength, float cornerShade)
    {
        // The three exist together or not at all. On this way, glowStrength and cornerShade have
        // no effect.
        if (light is null || glow is null || glowAcross is null)
        {
            canvas.CopyTo(target, area);
            return;
        }
        canvas.CopyTo(light);
        // At 0 the glow keeps what an earlier frame left in it, and the shader is given the
        // strength 0 along with it.
        if (glowStrength > 0)
        {
            Spread(light, glowAcross, new Vector2(1f / glow.Width, 0), 0.85f);
            Spread(glowAcross, glow, new Vector2(0, 1f / glow.Height), 0);
        }

        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);
        // The area may differ in size from the picture: at a Scale of 0.5, 960 x 540 pixels are
        // stretched over 1920 x 1080.
        gl.Viewport(area.X, area.Y, (uint)area.Width, (uint)area.Height);
        shaders.Finish.Use();
        light.Bind(TextureUnits.Picture);
        glow.Bind(TextureUnits.Glow);
        shaders.Finish.Set("glowStrength", glowStrength);
        shaders.Finish.Set("cornerShade", cornerShade);
        gl.DrawArrays(PrimitiveType.Triangles, 0, 3);

        void Spread(RenderTarget from, RenderTarget to, Vector2 direction, float threshold)
        {
            to.Draw();
            shaders.Glow.Use();
            from.Bind(TextureUnits.Picture);
            shaders.Glow.Set("direction", direction);
            shaders.Glow.Set("threshold", threshold);
            gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
        }
    }

    public void Dispose()
    {
        // Targets that the quality left out, or a mask that was not asked for, are null and passed
        // over.
        foreach (var target in (ReadOnlySpan<RenderTarget?>)[canvas, light, glowAcross, glow, mask]) target?.Dispose();
    }
}
