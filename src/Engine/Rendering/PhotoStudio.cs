using System.Diagnostics;
using System.Numerics;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;

namespace Halvorn.Engine.Rendering;

/// <summary>Takes pictures of models for icons, one in a frame, far above the park and in the light of day.</summary>
public sealed class PhotoStudio : Component
{
    private const string Layer = "PhotoStudio";

    /// <summary>How long a model may take to appear once nothing is being pressed any more, whatever the game's clock says.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    /// <summary>Frames in which a figure takes up its posture.</summary>
    private const int Settling = 10;

    /// <summary>Frames that something takes to be seen live: one makes room for its picture, the next one draws it.</summary>
    private const int GoingLive = 2;

    /// <summary>
    /// The share of a picture that is left free on each side. The first approach leaves more: a snout that is close grows faster than what
    /// is behind it.
    /// </summary>
    private const float FirstMargin = 0.1f, Margin = 0.03f;

    private static readonly Light OnTheFace = Light.Day with { ToSun = new(-0.3f, 0.35f, -1), Sun = Light.Day.Sun * 0.6f };

    private readonly Queue<Order> orders = [];
    private Order? current;
    private SceneObject? stand;
    private CameraView camera = null!;
    private long began;
    private int settled;
    private float distance;

    private sealed record Order(
        int Width, int Height, Action<SceneObject> Build, Action<Texture?> Receive, Bounds? CloseUp, bool Practice = false);

    /// <param name="build">Puts what is to be seen onto an object, or below it. It may appear later.</param>
    /// <param name="receive">Gets the picture with a clear background, or none if nothing appeared.</param>
    /// <param name="closeUp">Only this part of it, from the height of the eyes and cut off where the picture ends.</param>
    public void Take(int width, int height, Action<SceneObject> build, Action<Texture?> receive, Bounds? closeUp = null) =>
        orders.Enqueue(new Order(width, height, build, receive, closeUp));

    /// <summary>
    /// Takes a picture that nobody gets. The first one, and the first thing that a window shows as it lives, each take far longer than a
    /// frame, as the driver has yet to learn how. Where nobody watches, there is nothing to spare him.
    /// </summary>
    public void Practise(Action<SceneObject> build)
    {
        if (World.System<Display>().PicturesOnly) return;
        // Whether a side is a power of two makes a difference to drivers. Few pictures have such a one.
        const int width = 60, height = 50;
        orders.Enqueue(new Order(width, height, build, static _ => { }, null, Practice: true));
    }

    /// <summary>Some of those pictures are still to be taken.</summary>
    public bool Practises => current is { Practice: true } || orders.Any(static order => order.Practice);

    /// <summary>The same with each surface that things have.</summary>
    public void PractiseSurfaces() => Practise(Swatches.Hang);

    protected internal override void OnCreate()
    {
        Transform.Position = new Vector3(0, 2000, 0);
        camera = Object.Create("camera")
            .Add(new CameraView { Layers = Layers.Mask(Layer), Light = Light.Day, FieldOfView = 20, Enabled = false });
    }

    protected internal override void OnLateUpdate(float seconds)
    {
        if (current is null)
        {
            if (!orders.TryDequeue(out current)) return;
            (stand, began, settled) = (Object.Create("stand"), Stopwatch.GetTimestamp(), 0);
            stand.Transform.Yaw = 215;
            current.Build(stand);
        }
        else if (camera.Photographers is not null) return;

        stand!.SetLayer(Layers.Number(Layer));
        if (ModelRenderer.BoundsOf(stand) is { } bounds)
        {
            if (++settled > Settling) Shoot(current, bounds);
        }
        else if (!Chores.AreDone) began = Stopwatch.GetTimestamp();
        else if (Stopwatch.GetElapsedTime(began) > Patience) Finish(null);
    }

    protected internal override void OnDisable() => camera.Target?.Dispose();

    private void Shoot(Order order, Bounds bounds)
    {
        if (camera.Target is not { } target || target.Width != order.Width || target.Height != order.Height)
        {
            camera.Target?.Dispose();
            camera.Target = new RenderTexture(order.Width, order.Height);
        }
        camera.Enabled = true;
        if (order.Practice && settled <= Settling + GoingLive) return;
        camera.Transform.Rotation = Quaternion.CreateFromYawPitchRoll(0, (order.CloseUp is null ? 20 : 3) * MathF.PI / 180, 0);
        camera.Light = order.CloseUp is null ? Light.Day : OnTheFace;
        if (order.CloseUp is { } part)
        {
            camera.Transform.Position = Transform.Position + part.Middle - camera.Transform.Forward * part.Size.Y / 2 * camera.Lens.Y;
            camera.Photograph(Finish);
            return;
        }
        distance = bounds.Size.Length() / 2 / MathF.Sin(camera.FieldOfView * MathF.PI / 360);
        camera.Transform.Position = bounds.Middle - camera.Transform.Forward * distance;
        camera.Photograph(far => Approach(far, FirstMargin, near => Approach(near, Margin, Finish)));
    }

    /// <summary>Goes nearer, as far as a trial picture shows that there is room, and takes the next picture there.</summary>
    private void Approach(Texture trial, float margin, Action<Texture> receive)
    {
        var (low, high) = (new Vector2(1), new Vector2(0));
        for (var i = 0; i < trial.Width * trial.Height; i++)
        {
            if (trial.Pixels[i * 4 + 3] < 8) continue;
            var at = new Vector2((i % trial.Width + 0.5f) / trial.Width, (i / trial.Width + 0.5f) / trial.Height);
            (low, high) = (Vector2.Min(low, at), Vector2.Max(high, at));
        }
        if (low.X > high.X)
        {
            Finish(trial);
            return;
        }
        var aside = ((low + high) / 2 - new Vector2(0.5f)) * 2 * distance / camera.Lens;
        var nearer = 1 - Math.Max(high.X - low.X, high.Y - low.Y) / (1 - 2 * margin);
        camera.Transform.Position += Vector3.Transform(new Vector3(aside, distance * nearer), camera.Transform.Rotation);
        distance *= 1 - nearer;
        camera.Photograph(receive);
    }

    private void Finish(Texture? picture)
    {
        camera.Enabled = false;
        stand?.Destroy();
        var receive = current!.Receive;
        current = null;
        receive(picture);
    }
}
