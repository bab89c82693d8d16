using System.Drawing;
using System.Numerics;
using Halvorn.Engine.Modelling;
using Silk.NET.OpenGL;

namespace Halvorn.Engine.Rendering.Drawing;

/// <summary>What one camera sees in this frame, in which light, and the picture that it becomes.</summary>
internal sealed class CameraShot : IDisposable
{
    /// <summary>Puts everything beyond the edge of the map, where there is no shadow.</summary>
    private static readonly Matrix4x4 Nowhere = Matrix4x4.CreateScale(0) * Matrix4x4.CreateTranslation(3, 3, 0);

    private CameraPicture? picture;

    public CameraView Camera { get; private set; } = null!;
    public FrameValues Values { get; private set; }
    public ModelPass Seen { get; } = new();

    /// <summary>Whether the sun throws shadows on what it sees. Small pictures do without.</summary>
    public bool HasShadows => Camera is { Target: null, Over: false };

    /// <summary>What is seen where nothing is.</summary>
    public Vector4 Background { get; private set; }

    /// <summary>Chooses what is to be drawn, and adds its places to those of the frame.</summary>
    public void Take(CameraView camera, RenderStage stage, FramePlaces places, SunShadows shadows, Quality quality)
    {
        Camera = camera;
        var light = camera.Light ?? stage.Light;
        var toSun = Vector3.Normalize(Vector3.Transform(
            light.ToSun, Quaternion.CreateFromAxisAngle(Vector3.UnitY, camera.Transform.Yaw * MathF.PI / 180)));
        var middle = camera.ViewportRay(new(0.5f)).Ground() ?? camera.Eye + camera.Transform.Forward * 20;
        var far = Vector3.Distance(camera.Eye, middle);
        var pixels = camera.Pixels.Height * quality.Scale / 2 / MathF.Tan(camera.FieldOfView * MathF.PI / 360);
        var sight = new Sight(camera.Frustum, camera.Eye, camera.Layers, pixels, quality.TrianglePixels, quality.Details);
        if (HasShadows)
        {
            // The sun looks at what the camera looks at.
            shadows.Aim(stage, places, sight, middle, Math.Clamp(far * 0.9f, 9, 90), toSun);
            sight = sight with { ShadowPatch = shadows.Patch };
        }
        Seen.Choose(stage, places, sight);

        Values = new FrameValues(
            camera.View, HasShadows ? shadows.View : Nowhere, camera.Eye, 0, toSun, light.Lamps, light.Sun, Math.Max(far * 1.13f, 32), light.Sky,
            Math.Max(far * 3.26f, 92), light.Bounce, 0, light.Mist, 0, Vector4.Zero);
        Background = camera.Background is { } background ? new Vector4(background.Linear, 1)
            : camera.Target is null ? new Vector4(light.Mist, 1) : Vector4.Zero;
    }

    public CameraPicture Picture(GL gl, SizeF size, Quality quality)
    {
        var (width, height) = (Math.Max((int)size.Width, 1), Math.Max((int)size.Height, 1));
        if (picture is { } known && known.Width == width && known.Height == height) return known;
        picture?.Dispose();
        return picture = new CameraPicture(gl, width, height, quality);
    }

    public void Dispose() => picture?.Dispose();
}
