using System.Numerics;
using System.Xml.Linq;
using Halvorn.Core.Entities;
using Halvorn.Engine.Assets;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Rendering.Terrain;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Models;
using Halvorn.Fennic.Rendering.Models.Scenery;
using Halvorn.Fennic.Rendering.VisualStates;
using SkiaSharp;

namespace Halvorn.Gallery;

/// <summary>Things that stand in parks, on the cells that they cover, each with its name and how many triangles it has. "--only bench,tree" shows some of them.</summary>
public sealed class PropsPage : IPage
{
    /// <summary>How the camera looks, in degrees, as it does in the game.</summary>
    private const float Turn = 22, Tilt = 35;

    private static readonly GroundKind Lawn = new(GroundStyle.Soil, 0x7DB048, 0x87B84E), Covered = new(GroundStyle.Soil, 0xE3C792, 0xEAD2A4);

    private readonly List<Exhibit> exhibits = [];
    private CameraView camera = null!;

    public void Open(Host host, SceneObject root)
    {
        var (selection, sizes, models) = (host.World.System<Selection>(), Sizes(), host.World.System<ModelStore>());
        // Pictures are taken at once, so everything has to be there.
        models.Figures.Load("visitor_02").Wait();
        foreach (var name in new SceneryBook().Names.Where(selection.Takes))
            exhibits.Add(new Exhibit(name, sizes.GetValueOrDefault(name, Vector2.One), models.Load(name).Result));

        var width = Enumerable.Range(0, 40).Select(step => exhibits.Max(exhibit => exhibit.Room.X) * (1 + 0.12f * step)).MinBy(width => Seen(Arrange(width)));
        var (area, turn) = (Arrange(width), Matrix4x4.CreateRotationY(Turn * MathF.PI / 180));
        var size = (int)(MathF.Max(area.X, area.Y) * 1.5f) + 24;
        var middle = new Vector3(size / 2, 0, size / 2);
        var ground = root.Create("ground").Add(new Ground(size, size, Lawn));
        foreach (var exhibit in exhibits)
        {
            var (cells, at) = (exhibit.Cells, Placed(exhibit.At + new Vector2(exhibit.Room.X, exhibit.Room.Y - exhibit.Behind) / 2));
            var (x, z) = ((int)MathF.Round(at.X - cells.X / 2), (int)MathF.Round(at.Z - cells.Y / 2));
            ground.Lay(GroundLayer.Floor, Covered, x, z, (int)cells.X, (int)cells.Y);
            var thing = root.Create(exhibit.Name);
            thing.Transform.Position = new Vector3(x + cells.X / 2, 0, z + cells.Y / 2);
            thing.Add(new Conditions(selection.States));
            thing.Add<Model>();
            exhibit.Label = Placed(exhibit.At + new Vector2(exhibit.Room.X / 2, 0.45f));
        }
        var visitor = root.Create("visitor");
        visitor.Transform.Position = Placed(exhibits[0].At + new Vector2(0.2f, 0.8f));
        visitor.Transform.Yaw = 190;
        models.Figures.Show(visitor, "visitor_02").MovesObject = false;

        camera = root.Create("camera").Add(new CameraView { FieldOfView = 4, Light = Light.At(selection.Hour) });
        camera.Transform.Rotation = Quaternion.CreateFromYawPitchRoll(Turn * MathF.PI / 180, Tilt * MathF.PI / 180, 0);
        var distance = Seen(area) / 2 / MathF.Tan(camera.FieldOfView * MathF.PI / 360);
        camera.Transform.Position = middle - camera.Transform.Forward * distance;
        (camera.Near, camera.Far) = (distance - size, distance + size);

        // From the rows, which lie as the camera sees them, to the ground.
        Vector3 Placed(Vector2 at) => middle + Vector3.Transform(new Vector3(at.X - area.X / 2, 0, at.Y - area.Y / 2), turn);
    }

    public void Draw(SKCanvas canvas, int width, int height)
    {
        using var font = new SKFont(SKTypeface.Default, 13);
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        foreach (var exhibit in exhibits)
        {
            var at = camera.ToScreen(exhibit.Label);
            canvas.DrawText($"{exhibit.Name} {exhibit.Mesh.TriangleCount}", at.X, height - at.Y + font.Size / 2, SKTextAlign.Center, font, paint);
        }
    }

    /// <summary>The height that a picture needs to show an area.</summary>
    private static float Seen(Vector2 area) => MathF.Max(area.Y * MathF.Sin(Tilt * MathF.PI / 180), area.X * 9 / 16) * 1.08f;

    /// <summary>Puts everything into rows of a width, the first row in front.</summary>
    /// <returns>The area that is filled.</returns>
    private Vector2 Arrange(float width)
    {
        var (at, filled) = (Vector2.Zero, Vector2.Zero);
        foreach (var exhibit in exhibits)
        {
            if (at.X + exhibit.Room.X > width + 0.01f) at = new Vector2(0, filled.Y);
            exhibit.At = at;
            at.X += exhibit.Room.X;
            filled = Vector2.Max(filled, at + new Vector2(0, exhibit.Room.Y));
        }
        return filled;
    }

    /// <summary>How many cells each thing covers.</summary>
    private static Dictionary<string, Vector2> Sizes() => BuiltIn.In("manifests")
        .SelectMany(file => XDocument.Parse(BuiltIn.Text(file)!).Descendants("gameobject"))
        .Where(thing => thing.Element("occupation")?.Element("rect") is not null)
        .SelectMany(thing => thing.Elements("component").Select(part => (Skin: part.Attribute("skin")?.Value ?? "", Thing: thing)))
        .DistinctBy(part => part.Skin)
        .ToDictionary(part => part.Skin, part => new Vector2(Side(part.Thing, "width"), Side(part.Thing, "height")));

    private static float Side(XElement thing, string side) => (float)thing.Element("occupation")!.Element("rect")!.Attribute(side)!;

    /// <summary>Has the states that were asked for.</summary>
    private sealed class Conditions(string[] states) : Component, IVisualGameEntityBinding
    {
        public GameEntity? Entity => null;

        public bool HasStateFlag(string flag) => states.Contains(flag);
    }

    private sealed record Exhibit(string Name, Vector2 Cells, Mesh Mesh)
    {
        private const float Gap = 0.6f, Line = 0.9f;

        /// <summary>What is high hides what is behind it.</summary>
        public float Behind { get; } = Mesh.Bounds.High.Y / MathF.Tan(Tilt * MathF.PI / 180);

        /// <summary>The room that it needs in its row: across, and from the camera's side to the back.</summary>
        public Vector2 Room { get; } = new(
            Cells.X * MathF.Cos(Turn * MathF.PI / 180) + Cells.Y * MathF.Sin(Turn * MathF.PI / 180) + Gap,
            Cells.X * MathF.Sin(Turn * MathF.PI / 180) + Cells.Y * MathF.Cos(Turn * MathF.PI / 180) + Line + Mesh.Bounds.High.Y / MathF.Tan(Tilt * MathF.PI / 180));

        public Vector2 At { get; set; }
        public Vector3 Label { get; set; }
    }
}
