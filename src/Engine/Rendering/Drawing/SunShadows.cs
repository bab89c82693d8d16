using System.Numerics;
using Halvorn.Engine.Timing;
using Silk.NET.OpenGL;

namespace Halvorn.Engine.Rendering.Drawing;

/// <summary>
/// The shadows that the sun throws. They are drawn in each frame, or on slow machines only when the camera has left the part that is known,
/// or what stands there has changed. What moves on bones is then left out and throws a soft patch instead.
/// </summary>
internal sealed class SunShadows : IDisposable
{
    /// <summary>Frames that a change may wait for, so that a thing that turns all the time does not make all shadows be drawn again.</summary>
    private const int Patience = 10;

    /// <summary>Over so many frames slow machines spread a new map, while the one before it is still shown.</summary>
    private const int Strips = 4;

    private const float LongestShadow = 5;

    private readonly GL gl;
    private readonly Quality quality;
    private readonly Clock clock;
    private readonly ModelPass seen = new();
    private readonly int strips;
    private SunMap shown, drawn;
    private int strip, changes;
    private long frame;
    private bool due;

    public SunShadows(GL gl, Quality quality, Clock clock)
    {
        (this.gl, this.quality, this.clock) = (gl, quality, clock);
        shown = drawn = new SunMap(gl, quality.ShadowSize);
        if (quality.LiveShadows || quality.ShadowSize == 0) strips = 1;
        else (strips, drawn) = (Strips, new SunMap(gl, quality.ShadowSize));
    }

    /// <summary>From the world into the map that is shown.</summary>
    public Matrix4x4 View => shown.View;

    public float Grain => shown.Grain;

    /// <summary>How far the shadow of something reaches on the ground for each unit of its height, if such patches are wanted.</summary>
    public Vector2 Patch => quality.LiveShadows || quality.ShadowSize == 0 ? Vector2.Zero : shown.Slant;

    /// <summary>Makes sure that the surroundings of a place are known.</summary>
    public void Aim(RenderStage stage, FramePlaces places, Sight camera, Vector3 at, float around, Vector3 toSun)
    {
        if (quality.ShadowSize == 0) return;
        if (strip == strips) (shown, drawn, strip) = (drawn, shown, 0);
        var live = quality.LiveShadows;
        due = live || strip > 0 || !shown.Shows(at, around, toSun) || (stage.StillChanges != changes && clock.Frame - frame >= Patience);
        if (!due) return;

        if (strip == 0)
        {
            drawn.Aim(at, live ? around : around * 1.3f, toSun);
            (changes, frame) = (stage.StillChanges, clock.Frame);
        }
        seen.Choose(stage, places, camera with
        {
            Frustum = live ? camera.Frustum : drawn.Strip(strip, strips), Margin = live ? LongestShadow : 0, ForShadows = true,
            TrianglePixels = camera.TrianglePixels * 4, Without = live ? Traits.None : Traits.Posed,
        });
    }

    public void Bind() => shown.Bind();

    /// <param name="shot">Of the camera that it is for.</param>
    public void Draw(WorldDrawing world, CameraShot shot, ShaderSet shaders)
    {
        if (!due) return;
        world.Look(shot.Values with { SunView = drawn.View });
        gl.Enable(EnableCap.DepthTest);
        gl.Enable(EnableCap.CullFace);
        drawn.Begin(strip++, strips);
        // The far sides of things throw the shadow: it starts right at the foot and needs no slack.
        gl.CullFace(TriangleFace.Front);
        world.Models.Draw(seen, shaders, ModelStep.Shadows);
        gl.CullFace(TriangleFace.Back);
        drawn.End();
        gl.Disable(EnableCap.DepthTest);
        gl.Disable(EnableCap.CullFace);
    }

    public void Dispose()
    {
        shown.Dispose();
        if (drawn != shown) drawn.Dispose();
    }
}
