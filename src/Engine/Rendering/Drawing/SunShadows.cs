using System.Numerics;
using Halvorn.Engine.Timing;
using Silk.NET.OpenGL;

namespace Halvorn.Engine.Rendering.Drawing;

/// <summary>
/// What the sun sees: whatever lies behind that is in the shade. It is drawn in each frame, or on slow machines only when the camera has left
/// the part that is known, or what stands there has changed. What moves on bones is then left out and throws a soft patch instead.
/// </summary>
internal sealed class SunShadows(GL gl, Quality quality, Clock clock) : IDisposable
{
    /// <summary>Frames that a change may wait for, so that a thing that turns all the time does not make all shadows be drawn again.</summary>
    private const int Patience = 10;

    private const float LongestShadow = 5;

    private readonly RenderTarget map = RenderTarget.Shadow(gl, Math.Max(quality.ShadowSize, 1));
    private readonly ModelPass seen = new();
    private Vector3 middle, toSun;
    private float reach;
    private int changes;
    private long frame;
    private bool due;

    /// <summary>From the world into the map.</summary>
    public Matrix4x4 View { get; private set; }

    /// <summary>How much of the world lies in a pixel of the map.</summary>
    public float Grain => 2 * reach / map.Width;

    /// <summary>How far the shadow of something reaches on the ground for each unit of its height, if such patches are wanted.</summary>
    public Vector2 Patch => quality.LiveShadows || quality.ShadowSize == 0 ? Vector2.Zero : new Vector2(-toSun.X, -toSun.Z) / Math.Max(toSun.Y, 0.3f);

    /// <summary>Makes sure that the surroundings of a place are known.</summary>
    public void Aim(RenderStage stage, FramePlaces places, Sight camera, Vector3 at, float around, Vector3 towardsSun)
    {
        if (quality.ShadowSize == 0) return;
        due = quality.LiveShadows || !Knows(stage, at, around, towardsSun);
        if (!due) return;

        (middle, toSun, reach) = (at, towardsSun, quality.LiveShadows ? around : around * 1.3f);
        (changes, frame) = (stage.StillChanges, clock.Frame);
        var away = reach * 1.5f + 10;
        View = Matrix4x4.CreateLookAtLeftHanded(middle + toSun * away, middle, Vector3.UnitY)
            * Matrix4x4.CreateOrthographicLeftHanded(2 * reach, 2 * reach, 1, 2 * away);
        seen.Choose(stage, places, camera with
        {
            Frustum = quality.LiveShadows ? camera.Frustum : new Frustum(View), Margin = LongestShadow, ForShadows = true,
            TrianglePixels = camera.TrianglePixels * 4, Without = quality.LiveShadows ? Traits.None : Traits.Posed,
        });
    }

    public void Bind() => map.Bind(TextureUnits.Shadows);

    public void Draw(ModelDrawing models, ShaderSet shaders)
    {
        if (!due) return;
        gl.Enable(EnableCap.DepthTest);
        gl.Enable(EnableCap.CullFace);
        map.Draw();
        gl.Clear(ClearBufferMask.DepthBufferBit);
        // The far sides of things throw the shadow: it starts right at the foot and needs no slack.
        gl.CullFace(TriangleFace.Front);
        models.Draw(seen, shaders, ModelStep.Shadows);
        gl.CullFace(TriangleFace.Back);
    }

    public void Dispose() => map.Dispose();

    private bool Knows(RenderStage stage, Vector3 at, float around, Vector3 towardsSun) =>
        Vector3.Distance(at, middle) + around <= reach && around * 2 > reach && Vector3.Dot(towardsSun, toSun) > 0.998f
            && (stage.StillChanges == changes || clock.Frame - frame < Patience);
}
