/*
 * Reads the ground materials from the built-in terrain manifest and lays a patch of each on one
 * grass field, ten to a row. Open works out the grid from the number of entries and notes a name
 * and a corner for each patch. Draw later projects these corners through the camera and writes the
 * names there, so it relies on Open having run.
 */
using System.Numerics;
using Halvorn.Core.Resources;
using Halvorn.Engine.Assets;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Rendering.Terrain;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering.Grounds;
using SkiaSharp;

namespace Halvorn.Gallery;

/// <summary>All grounds of the game side by side: land, paths and the floors of enclosures.</summary>
public sealed class GroundsPage : IPage
{
    private const int Across = 10, Width = 5, Depth = 4, Margin = 1;

    private readonly List<(string Name, Vector3 Place)> names = [];
    private CameraView camera = null!;

    public void Open(Host host, SceneObject root)
    {
        var node = new XmlGraphSerializerFactory().CreateSerializer("manifest", BuiltIn.Text("manifests/terrains")!).GetChildNode("ground_materials")!;
        var materials = new GroundMaterialRepository();
        materials.Load(node);

        // Rounds up, so that a partly filled row counts: 23 materials give (23 + 9) / 10 = 3 rows.
        var rows = (node.GetChildNodes("ground_material").Count() + Across - 1) / Across;
        var ground = root.Create("ground").Add(
            new Ground(Across * (Width + Margin) + Margin, rows * (Depth + Margin) + Margin, materials.Find("terrain_grass")!.Kind));
        foreach (var (number, id) in node.GetChildNodes("ground_material").Select(static material => material.GetAttribute("id", "")).Index())
        {
            // Rows are counted backwards, so the first gets the greatest z. With three rows,
            // number 12 is in column 2 of row 1: x = 1 + 2 * 6 = 13 and z = 1 + 1 * 5 = 6.
            var (x, z) = (Margin + number % Across * (Width + Margin), Margin + (rows - 1 - number / Across) * (Depth + Margin));
            var layer = id.StartsWith("ground_", StringComparison.Ordinal) ? GroundLayer.Paving : GroundLayer.Floor;
            ground.Lay(layer, materials.Find(id)!.Kind, x, z, Width, Depth);
            // Cuts the id after its first underscore; without one, IndexOf gives -1 and the whole
            // id stays.
            names.Add((id[(id.IndexOf('_') + 1)..], new Vector3(x, 0, z)));
        }
        camera = root.Create("camera").Add<CameraView>();
        camera.Transform.Rotation = Quaternion.CreateFromYawPitchRoll(0, 55 * MathF.PI / 180, 0);
        // Stepping back from the middle of the field along the view keeps that middle in the
        // centre of the picture.
        camera.Transform.Position = new Vector3(ground.Width / 2f, 0, ground.Depth / 2f) - camera.Transform.Forward * 60;
    }

    public void Draw(SKCanvas canvas, int width, int height)
    {
        using var font = new SKFont(SKTypeface.Default, height / 55f);
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        foreach (var (name, place) in names)
        {
            var at = camera.ToScreen(place);
            // Screen heights count from below but the canvas counts from above, hence the flip.
            // Text is placed by its baseline, so one font size moves it below the corner.
            canvas.DrawText(name, at.X, height - at.Y + font.Size, SKTextAlign.Left, font, paint);
        }
    }
}
