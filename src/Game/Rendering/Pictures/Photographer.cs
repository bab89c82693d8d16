using System.Collections;
using System.Numerics;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;

namespace Halvorn.Fennic.Rendering.Pictures;

/// <summary>Takes pictures of models for the interface, one in a frame, in a studio that nobody can see from the park.</summary>
public sealed class Photographer
{
    private const int Size = 192;

    /// <summary>Seconds until a model that doesn't come is given up.</summary>
    private const double Patience = 60;

    /// <summary>Between two models, so that none comes into the picture of another.</summary>
    private const float Aside = 100;

    private static readonly Light Light = Light.Day with { Lamps = 0.35f };

    private readonly World world = World.Current;
    private readonly List<Order> orders = [];
    private readonly RenderTexture picture = new(Size, Size);
    private SceneObject? studio;
    private int taken;

    /// <param name="name">Of the picture.</param>
    /// <param name="build">Puts what is to be seen below an object. The picture is taken when all of it is there.</param>
    /// <param name="done">Called with the picture; with none if there was nothing to be seen.</param>
    public void Take(string name, Action<SceneObject> build, Action<Sprite?> done)
    {
        var camera = OpenStudio();
        var thing = studio!.Create(name);
        thing.Transform.LocalPosition = new Vector3(Aside * (taken++ % 100), 0, 0);
        build(thing);
        orders.Add(new Order(thing, done, world.Clock.RealTime + Patience));
        if (orders.Count == 1) world.Routines.Start(Work(camera));
    }

    private IEnumerator Work(CameraView camera)
    {
        while (orders.Count > 0)
        {
            yield return null;
            if (orders.Find(order => order.IsReady || world.Clock.RealTime > order.Patience) is not { } order) continue;
            Sprite? sprite = null;
            if (order.IsReady)
            {
                Aim(camera, order.Models);
                camera.Enabled = true;
                // Nothing is drawn while the window is away.
                do yield return Wait.EndOfFrame;
                while (picture.Texture == 0);
                sprite = Sprite.Of(order.Thing.Name, picture);
                picture.Dispose();
                camera.Enabled = false;
            }
            order.Thing.Destroy();
            order.Done(sprite);
            orders.Remove(order);
        }
    }

    private CameraView OpenStudio()
    {
        if (studio is not null) return studio.FindBelow<CameraView>(hidden: true)!;
        studio = world.Create("Studio");
        studio.Layer = Layers.Number("Studio");
        // Deep below the ground, no other camera comes by.
        studio.Transform.Position = new Vector3(0, -1000, 0);
        var camera = studio.Create("Camera").Add(new CameraView
        {
            Enabled = false, Target = picture, Layers = Layers.Mask("Studio"), Light = Light, FieldOfView = 20, Order = 1000,
        });
        camera.Transform.Rotation = Quaternion.CreateFromYawPitchRoll(205 * MathF.PI / 180, 24 * MathF.PI / 180, 0);
        return camera;
    }

    /// <summary>As near as all of it still fits.</summary>
    private static void Aim(CameraView camera, IEnumerable<ModelRenderer> models)
    {
        const float margin = 1.1f;
        var (place, seen) = (camera.Transform, Bounds.Empty);
        foreach (var model in models)
            foreach (var corner in model.Mesh!.Corners)
            {
                var point = model.Transform.FromLocal(corner.Position);
                seen = seen.Join(new Vector3(Vector3.Dot(point, place.Right), Vector3.Dot(point, place.Up), Vector3.Dot(point, place.Forward)));
            }
        var distance = MathF.Max(seen.Size.X, seen.Size.Y) / 2 * margin / MathF.Tan(camera.FieldOfView * MathF.PI / 360);
        place.Position = place.Right * seen.Middle.X + place.Up * seen.Middle.Y + place.Forward * (seen.Low.Z - distance);
        (camera.Near, camera.Far) = (distance / 2, distance + seen.Size.Z * 2);
    }

    private sealed record Order(SceneObject Thing, Action<Sprite?> Done, double Patience)
    {
        public IEnumerable<ModelRenderer> Models => Thing.FindAllBelow<ModelRenderer>();
        public bool IsReady => Models.Any() && Models.All(static model => model.Mesh is not null);
    }
}
