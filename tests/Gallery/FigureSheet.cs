using System.Numerics;
using Halvorn.Engine.Animation;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Rendering.Terrain;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Text;
using Halvorn.Fennic.Rendering.Models;
using Halvorn.Fennic.Rendering.Models.Creatures;
using SkiaSharp;

namespace Halvorn.Gallery;

/// <summary>Living figures in rows on a plain floor, each with its name.</summary>
internal sealed class FigureSheet
{
    private const float FieldOfView = 5, Tilt = 30;

    private static readonly TextStyle Names = new(13, Fonts.SemiBold, new SKColor(0x5B, 0x3A, 0x20));

    private readonly SceneObject root;
    private readonly CameraView camera;
    private readonly List<(Paragraph Name, Vector3 Foot)> names = [];
    private readonly Vector2 step;
    private readonly int columns, rows;
    private SceneObject? crowd;

    /// <param name="step">The room of each figure: across and behind each other.</param>
    public FigureSheet(SceneObject root, int count, int columns, Vector2 step)
    {
        (this.root, this.columns, this.step, rows) = (root, columns, step, (count + columns - 1) / columns);
        root.Create("floor").Add(new Ground(80, 80, new GroundKind(GroundStyle.Soil, 0xF0DDBA, 0xF3E4C8)));
        camera = root.Create("camera").Add(new CameraView { FieldOfView = FieldOfView });
        camera.Transform.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitX, Tilt * MathF.PI / 180);
        var high = Math.Max(columns * step.X * 9 / 16, rows * step.Y * MathF.Sin(Tilt * MathF.PI / 180) + 1.1f);
        camera.Transform.Position = new Vector3(40, 0.3f, 40) - camera.Transform.Forward * (high / 2 / MathF.Tan(FieldOfView / 2 * MathF.PI / 180));
        // Far as it is, the camera is to see no mist.
        camera.Light = Light.Day with { Mist = new Vector3(0.9f, 0.8f, 0.62f) };
    }

    public static Figures Figures { get; } = new(new MeshStore());

    /// <summary>Clears the floor for other figures.</summary>
    public void Clear()
    {
        crowd?.Destroy();
        crowd = root.Create("crowd");
        names.Clear();
    }

    /// <summary>Puts a figure into the next place.</summary>
    /// <param name="size">How much larger than in the park; without it, as large as the place allows.</param>
    public Animator Add(string name, string id, float? size = null, Form form = Form.Male, string? variant = null)
    {
        if (crowd is null) Clear();
        var mesh = Figures.Load(id, form, variant).Result;
        var room = mesh.Bounds.Size;
        var (column, row) = (names.Count % columns, names.Count / columns);
        var thing = crowd!.Create(name);
        thing.Transform.LocalPosition = new Vector3(40 + (column - (columns - 1) / 2f) * step.X, 0, 40 - (row - (rows - 1) / 2f) * step.Y);
        thing.Transform.LocalScale = new Vector3(size ?? Math.Min(1.05f * step.X / new Vector2(room.X, room.Z).Length(), 1 / room.Y));
        thing.Transform.Yaw = 212;
        names.Add((new Paragraph(name, Names, new TextRoom(200, 20)), thing.Transform.LocalPosition - new Vector3(0, 0, 0.55f)));

        var animator = Figures.Show(thing, id, form, variant);
        animator.MovesObject = false;
        return animator;
    }

    public void DrawNames(SKCanvas canvas, int height)
    {
        foreach (var (name, foot) in names)
        {
            var at = camera.ToScreen(foot);
            name.Draw(canvas, at.X - name.Width / 2, height - at.Y);
        }
    }
}
