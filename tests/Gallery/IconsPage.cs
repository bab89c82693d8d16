/*
 * Orders pictures of buildings, plants and animals from a photo studio and shows them as a grid of
 * cards. Open reserves a slot in the list for each order, and a callback puts the finished image
 * there. Draw shows whatever has arrived, so a slot that is still null appears as an empty card.
 */
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Models;
using SkiaSharp;

namespace Halvorn.Gallery;

/// <summary>Icons that the game takes of its own models.</summary>
public sealed class IconsPage : IPage
{
    private const int Columns = 8, Size = 256;

    private readonly List<SKImage?> icons = [];

    public void Open(Host host, SceneObject root)
    {
        var models = host.World.System<ModelStore>();
        var figures = models.Figures;
        var studio = root.Create("studio").Add<PhotoStudio>();
        foreach (var id in (string[])[
            "building_ticket_office", "building_store_ice_small", "building_store_drink_small", "deco_fountain_small", "deco_bench_wood",
            "deco_lantern_garden", "deco_tree_oak", "deco_tree_palm", "deco_tree_cherry", "deco_bush_berry", "deco_flower_tulip", "fence_grass"])
            Order(at =>
            {
                at.Transform.Yaw += 180;
                at.Create(id).Add<Model>();
            });
        foreach (var id in figures.Animals.Keys.Where(id => id.StartsWith("animal_", StringComparison.Ordinal)).Take(20))
        {
            // Waits until the figure is loaded, so that it is there when the build action shows
            // it.
            figures.Load(id).Wait();
            Order(at => figures.Show(at, id));
        }

        void Order(Action<SceneObject> build)
        {
            // The index is taken before the slot is added and kept by the callback, so the icons
            // stay in order whichever picture is done first.
            var place = icons.Count;
            icons.Add(null);
            studio.Take(Size, Size, build, picture => icons[place] = picture?.ToImage());
        }
    }

    public void Draw(SKCanvas canvas, int width, int height)
    {
        canvas.Clear(new SKColor(0xF3, 0xE4, 0xC8));
        // The smaller of two limits: 32 icons make 4 rows, so 1600 by 900 pixels allow 200 across
        // and 225 down, and cells become 200 wide.
        var size = Math.Min((float)width / Columns, (float)height * Columns / icons.Count);
        using var card = new SKPaint { Color = new SKColor(0xFF, 0xFA, 0xEF), IsAntialias = true };
        for (var i = 0; i < icons.Count; i++)
        {
            // Integer division gives the row and the remainder the column; 8 pixels stay free on
            // each side.
            var area = SKRect.Create(i % Columns * size + 8, i / Columns * size + 8, size - 16, size - 16);
            canvas.DrawRoundRect(area, 16, 16, card);
            if (icons[i] is { } icon) canvas.DrawImage(icon, area, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
    }
}
