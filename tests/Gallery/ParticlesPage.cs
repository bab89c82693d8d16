/*
 * Plays the built-in effects, apart from those under /interface/, on a grid above the ground. Open
 * gives each effect a place with a Repeater, which creates the effect and replaces it once it has
 * ended. Draw writes the names at the remembered places and needs the camera that Open sets up.
 */
using System.Numerics;
using Halvorn.Engine.Assets;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Rendering.Particles;
using Halvorn.Engine.Rendering.Terrain;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App;
using SkiaSharp;

namespace Halvorn.Gallery;

/// <summary>All particle effects, again and again.</summary>
public sealed class ParticlesPage : IPage
{
    private const int Columns = 8;
    private const float Gap = 2.4f;

    private readonly List<(string Name, SceneObject At)> places = [];
    private CameraView camera = null!;

    public void Open(Host host, SceneObject root)
    {
        Classes.Add(typeof(FennicGame).Assembly);
        string[] files = [.. BuiltIn.In("effects").Where(static file => !file.Contains("/interface/"))];
        var ground = root.Create("ground").Add(new Ground(40, 40, new GroundKind(GroundStyle.Soil, 0x67A340, 0x8DBD52) { Mown = true }));
        ground.Transform.Position = new Vector3(-20, 0, -20);
        for (var i = 0; i < files.Length; i++)
        {
            var place = root.Create(files[i]);
            // The remainder gives the column and the whole division the row. Effect 0 stands at x
            // = -8.4, z = 3.36; effect 8 begins the next row at z = 0.96, nearer to the camera.
            place.Transform.Position = new Vector3((i % Columns - (Columns - 1) / 2f) * Gap, 0.3f, (1.4f - i / Columns) * Gap);
            place.Add(new Repeater(Template.Load(files[i])));
            // Keeps what follows the first slash. Without a slash IndexOf gives -1, and the whole
            // name stays.
            places.Add((files[i][(files[i].IndexOf('/') + 1)..], place));
        }
        camera = root.Create("camera").Add<CameraView>();
        camera.Transform.Position = new Vector3(0, 18, -18);
        camera.Transform.LookAt(new Vector3(0, 0, 0.1f));
    }

    public void Draw(SKCanvas canvas, int width, int height)
    {
        using var font = new SKFont(SKTypeface.Default, height / 80f);
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        foreach (var (name, place) in places)
        {
            // A point 0.9 nearer to the camera, so that the name appears below its effect.
            var at = camera.ToScreen(place.Transform.Position - new Vector3(0, 0, 0.9f));
            // ToScreen counts y from the bottom and the canvas from the top, hence the
            // subtraction.
            canvas.DrawText(name, at.X, height - at.Y, SKTextAlign.Center, font, paint);
        }
    }

    /// <summary>Shows an effect anew when it has ended.</summary>
    private sealed class Repeater(Template effect) : Component
    {
        private SceneObject? shown;

        protected override void OnUpdate(float seconds)
        {
            // On the first update shown is null, which is not true, so the effect is created at
            // once.
            if (shown?.FindAllBelow<ParticleEmitter>().Any(emitter => emitter.Playing) == true) return;
            shown?.Destroy();
            shown = effect.Create(Object);
        }
    }
}
