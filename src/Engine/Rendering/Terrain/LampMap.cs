/*
 * Adds up the light of the lamps into a texture that covers the ground, patch by patch. Lamps
 * report the places they leave and reach in the stage's ChangedLights; Refresh turns these into
 * changed patches, empties the list and draws the patches again from all lamps near them. Bind
 * then offers the result to the shaders.
 */
using System.Numerics;
using Halvorn.Engine.Rendering.Drawing;
using Silk.NET.OpenGL;

namespace Halvorn.Engine.Rendering.Terrain;

/// <summary>The light of all lamps, seen from above, in one small picture: any number of lamps costs a pixel one look.</summary>
internal sealed class LampMap : IDisposable
{
    private const int TexelsPerCell = 2;

    private readonly GL gl;
    private readonly Ground ground;
    private readonly PatchGrid patches;
    private readonly uint texture;
    /// <summary>
    /// False until the first Refresh, which draws all patches because a new texture has undefined
    /// contents.
    /// </summary>
    private bool drawn;

    public unsafe LampMap(GL gl, Ground ground)
    {
        (this.gl, this.ground) = (gl, ground);
        // The reach of 3.4 is rounded up to 4 cells, since a lamp also lights patches beside its
        // own.
        patches = new PatchGrid(ground.Width, ground.Depth, (int)MathF.Ceiling(Lamp.Reach));
        texture = RenderTarget.NewTexture(gl);
        gl.TexImage2D(
            TextureTarget.Texture2D, 0, InternalFormat.Rgba16f, (uint)(ground.Width * TexelsPerCell), (uint)(ground.Depth * TexelsPerCell), 0,
            PixelFormat.Rgba, PixelType.Float, null);
    }

    public void Refresh(RenderStage stage)
    {
        foreach (var place in stage.ChangedLights) patches.Change((int)(place.X - ground.Origin.X), (int)(place.Y - ground.Origin.Y));
        stage.ChangedLights.Clear();
        foreach (var patch in drawn ? patches.TakeChanged() : [.. patches.All]) Draw(patch, stage.Lamps);
        drawn = true;
    }

    public void Bind()
    {
        gl.ActiveTexture(TextureUnit.Texture0 + TextureUnits.Lamps);
        gl.BindTexture(TextureTarget.Texture2D, texture);
    }

    public void Dispose() => gl.DeleteTexture(texture);

    /// <summary>Strength and the direction on the ground that the light comes from.</summary>
    private void Draw(Patch patch, List<Lamp> lamps)
    {
        var (width, depth) = (patch.Width * TexelsPerCell, patch.Depth * TexelsPerCell);
        var corner = ground.Origin + new Vector2(patch.X, patch.Z);
        // Compares with the patch widened by the reach on each side. A lamp off a corner may pass
        // and still add nothing, as its light is cut off at 0 below.
        var near = lamps.Where(lamp => IsNear(lamp.Place - corner)).ToArray();
        var texels = new Vector4[width * depth];
        // Without lamps nearby the texels stay 0 but are still uploaded, which wipes the light of
        // a lamp that has gone.
        for (var i = 0; near.Length > 0 && i < texels.Length; i++)
        {
            // The middle of the texel: with two to a cell, the first lies 0.25 from the corner.
            var here = corner + new Vector2(i % width + 0.5f, i / width + 0.5f) / TexelsPerCell;
            var (strength, direction) = (0f, Vector2.Zero);
            foreach (var lamp in near)
            {
                var toLamp = lamp.Place - here;
                // Falls from 1 at the lamp to 0 at its reach and is then squared: at 1.7 cells it
                // is 0.5, which adds 0.25 for a lamp of strength 1.
                var light = Math.Max(1 - toLamp.Length() / Lamp.Reach, 0);
                strength += light * light * lamp.Strength;
                direction += toLamp * light * light;
            }
            // For a single lamp of strength 1 the division gives back the way to the lamp, while
            // equal lamps on opposite sides cancel out. The floor of 0.001 prevents a division by
            // zero in the dark.
            texels[i] = new Vector4(strength, direction.X / Math.Max(strength, 0.001f), direction.Y / Math.Max(strength, 0.001f), 0);
        }
        gl.ActiveTexture(TextureUnit.Texture0 + TextureUnits.Workbench);
        gl.BindTexture(TextureTarget.Texture2D, texture);
        gl.TexSubImage2D<Vector4>(
            TextureTarget.Texture2D, 0, patch.X * TexelsPerCell, patch.Z * TexelsPerCell, (uint)width, (uint)depth, PixelFormat.Rgba,
            PixelType.Float, texels);

        bool IsNear(Vector2 at) =>
            at.X > -Lamp.Reach && at.Y > -Lamp.Reach && at.X < patch.Width + Lamp.Reach && at.Y < patch.Depth + Lamp.Reach;
    }
}
