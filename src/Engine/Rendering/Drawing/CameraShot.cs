using System.Numerics;
using Silk.NET.OpenGL;

namespace Halvorn.Engine.Rendering.Drawing;

/// <summary>What one camera sees in this frame, in which light, and the picture that it becomes.</summary>
internal sealed class CameraShot : IDisposable
{
    private CameraPicture? picture;

    public CameraView Camera { get; private set; } = null!;
    public FrameValues Values { get; private set; }
    public ModelPass Seen { get; } = new();

    /// <summary>Whether the sun throws shadows on what it sees. Small pictures do without.</summary>
    public bool HasShadows { get; private set; }

    /// <summary>How finely it is drawn. Small pictures are looked at closely, and photographs are kept.</summary>
    public Quality Quality { get; private set; } = Quality.High;

    /// <summary>What is seen where nothing is.</summary>
    public Vector4 Background { get; private set; }

    /// <summary>Chooses what is to be drawn, and adds its places to those of the frame.</summary>
    public void Take(CameraView camera, RenderStage stage, FramePlaces places, SunShadows shadows, Quality quality, float time)
    {
        if (camera.Photographers is not null) quality = Quality.High;
        else if (camera.Target is not null) quality = quality with { Samples = 4, Scale = 1, TrianglePixels = Math.Min(quality.TrianglePixels, 8) };
        (Camera, Quality, HasShadows) = (camera, quality, camera == stage.MainCamera);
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
            shadows.Aim(stage, places, sight, middle, Math.Clamp(1.6f * far / camera.Lens.X, 5, 90), toSun);
            sight = sight with { ShadowPatch = shadows.Patch };
        }
        Seen.Choose(stage, places, sight);
        if (HasShadows) Seen.Rehearse(stage, places);

        Values = new FrameValues(
            camera.View, HasShadows ? shadows.View : SunMap.Nowhere, camera.Eye, time, toSun, light.Lamps, light.Sun, Math.Max(far * 1.13f, 32), light.Sky,
            Math.Max(far * 3.26f, 92), light.Bounce, shadows.Grain, light.Mist, stage.ClearWater, stage.Ground?.Share ?? default, new Vector4(camera.Lens, 0, 0));
        Background = camera.Background is null && camera.Target is not null ? Vector4.Zero
            : new Vector4(Shown(camera.Background?.Linear ?? light.Mist, quality), 1);
    }

    /// <summary>Makes room for the picture.</summary>
    /// <returns>Whether there was room already.</returns>
    public bool MakeRoom(GL gl, out CameraPicture room)
    {
        var pixels = Camera.Pixels;
        var (width, height) = (Math.Max((int)(pixels.Width * Quality.Scale), 1), Math.Max((int)(pixels.Height * Quality.Scale), 1));
        if (picture is { } known && known.Width == width && known.Height == height && known.Quality == Quality)
        {
            room = known;
            return true;
        }
        picture?.Dispose();
        room = picture = new CameraPicture(gl, width, height, Quality);
        return false;
    }

    public void Dispose() => picture?.Dispose();

    /// <summary>Without a finish of its own, a picture takes colours as they are shown.</summary>
    private static Vector3 Shown(Vector3 light, Quality quality) =>
        quality.Details ? light : new(MathF.Pow(light.X, 1 / 2.2f), MathF.Pow(light.Y, 1 / 2.2f), MathF.Pow(light.Z, 1 / 2.2f));
}
