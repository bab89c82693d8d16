using System.Drawing;
using System.Numerics;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Rendering;

/// <summary>
/// Looks forward from its object and shows what it sees: in the window, in a part of it, or in a picture of its own.
/// Points of the screen are pixels from the lower left corner.
/// </summary>
public sealed class CameraView : Component
{
    private int order;

    /// <summary>From the lowest to the highest line of the picture, in degrees.</summary>
    public float FieldOfView { get; set; } = 28;
    public float Near { get; set; } = 0.5f;
    public float Far { get; set; } = 250;

    /// <summary>The layers that it sees, as a mask.</summary>
    public int Layers { get; set; } = Scene.Layers.Everything;

    /// <summary>The name of a layer that it doesn't see, for content files.</summary>
    public string? Overlooks
    {
        get;
        set
        {
            field = value;
            if (value is not null) Layers &= ~Scene.Layers.Mask(value);
        }
    }

    /// <summary>Cameras draw from the lowest to the highest; the first one in the window is the main camera.</summary>
    public int Order
    {
        get => order;
        set
        {
            order = value;
            if (!Running) return;
            Stage.Remove(this);
            Stage.Add(this);
        }
    }

    /// <summary>The part of the window that it fills, as shares of the window's size.</summary>
    public RectangleF Area { get; set; } = new(0, 0, 1, 1);

    /// <summary>A picture that it draws into, in place of the window.</summary>
    public RenderTexture? Target { get; set; }

    /// <summary>Draws on top of what the camera before it has drawn into the same picture, whatever stands in front there.</summary>
    public bool Over { get; set; }

    /// <summary>What is seen where nothing is; without it, the mist of the hour. It is see-through in pictures of their own.</summary>
    public Paint? Background { get; set; }

    /// <summary>How far its picture is darkened, from 0 to 1, before the next camera draws over it.</summary>
    public float Dim { get; set; }

    /// <summary>The light in which it sees things; without it, that of the world.</summary>
    public Light? Light { get; set; }

    /// <summary>Hands over what it sees in the next frame, drawn as finely as can be. It needs a picture of its own for that.</summary>
    public void Photograph(Action<Texture> receive) => Photographers += receive;

    /// <summary>Who waits for a photograph.</summary>
    internal Action<Texture>? Photographers { get; set; }

    /// <summary>Its rectangle in the window or in its own picture, in pixels.</summary>
    public Rectangle Pixels => Target is { } target
        ? new Rectangle(0, 0, target.Width, target.Height)
        : new Rectangle(
            (int)(Area.X * Stage.Width), (int)(Area.Y * Stage.Height), (int)(Area.Width * Stage.Width), (int)(Area.Height * Stage.Height));

    public Vector3 Eye => Transform.Position;

    /// <summary>From the world to the corners of its picture.</summary>
    public Matrix4x4 View
    {
        get
        {
            var (pixels, rotation) = (Pixels, Transform.Rotation);
            return Matrix4x4.CreateLookToLeftHanded(
                    Transform.Position, Vector3.Transform(Vector3.UnitZ, rotation), Vector3.Transform(Vector3.UnitY, rotation))
                * Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(
                    FieldOfView * MathF.PI / 180, (float)Math.Max(pixels.Width, 1) / Math.Max(pixels.Height, 1), Near, Far);
        }
    }

    public Frustum Frustum => new(View);

    /// <summary>How large a length of one appears at a distance of one, where the picture goes from -1 to 1.</summary>
    internal Vector2 Lens
    {
        get
        {
            var (pixels, upright) = (Pixels, 1 / MathF.Tan(FieldOfView * MathF.PI / 360));
            return new Vector2(upright * pixels.Height / Math.Max(pixels.Width, 1), upright);
        }
    }

    /// <summary>Where a point appears on the screen; z is its distance before the camera, negative behind it.</summary>
    public Vector3 ToScreen(Vector3 point)
    {
        var (share, pixels) = (ToViewport(point), Pixels);
        return new Vector3(pixels.X + share.X * pixels.Width, pixels.Y + share.Y * pixels.Height, share.Z);
    }

    /// <summary>Where a point appears, from (0, 0) in the lower left corner to (1, 1); z is its distance before the camera.</summary>
    public Vector3 ToViewport(Vector3 point)
    {
        var clip = Vector4.Transform(point, View);
        return new Vector3((clip.X / clip.W + 1) / 2, (clip.Y / clip.W + 1) / 2, clip.W);
    }

    /// <summary>The point that appears at a place of the screen, at a distance before the camera.</summary>
    public Vector3 ToWorld(Vector2 screen, float distance)
    {
        var ray = Ray(screen);
        return ray.At(distance / Vector3.Dot(ray.Direction, Transform.Forward));
    }

    public Ray Ray(Vector2 screen)
    {
        var pixels = Pixels;
        return ViewportRay(new((screen.X - pixels.X) / pixels.Width, (screen.Y - pixels.Y) / pixels.Height));
    }

    /// <summary>The thing that stands at a place of the screen, on any of the layers.</summary>
    public Hit? Look(Vector2 screen, int layers = Scene.Layers.Everything) => World.System<Colliders>().Cast(Ray(screen), layers);

    public Ray ViewportRay(Vector2 share)
    {
        var pixels = Pixels;
        var up = MathF.Tan(FieldOfView * MathF.PI / 360);
        var aside = up * pixels.Width / Math.Max(pixels.Height, 1);
        var direction = new Vector3((share.X * 2 - 1) * aside, (share.Y * 2 - 1) * up, 1);
        return new Ray(Transform.Position, Vector3.Normalize(Vector3.Transform(direction, Transform.Rotation)));
    }

    private RenderStage Stage => World.System<RenderStage>();

    protected internal override void OnEnable() => Stage.Add(this);
    protected internal override void OnDisable() => Stage.Remove(this);
}
