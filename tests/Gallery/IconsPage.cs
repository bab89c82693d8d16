using Halvorn.Engine.Hosting;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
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
        var store = new MeshStore();
        var figures = new Figures(store);
        var studio = root.Create("studio").Add<PhotoStudio>();
        foreach (var recipe in (ClayModel[])[
            Buildings.TicketOffice(), Buildings.IceCreamStand(), Buildings.DrinksKiosk(), Props.Fountain(), Props.Bench(), Props.Lamp(), Trees.Oak(),
            Trees.Palm(), Trees.Cherry(), Plants.Bush(), Plants.FlowerBed(Palette.Sun, Palette.Coral), Fences.Wood()])
            Order(at => at.Add(new ModelRenderer { Mesh = store.Get(recipe, 1000) }));
        foreach (var id in figures.Animals.Keys.Where(id => id.StartsWith("animal_", StringComparison.Ordinal)).Take(20))
        {
            figures.Load(id).Wait();
            Order(at => figures.Show(at, id));
        }

        void Order(Action<SceneObject> build)
        {
            var place = icons.Count;
            icons.Add(null);
            studio.Take(Size, Size, build, picture => icons[place] = picture?.ToImage());
        }
    }

    public void Draw(SKCanvas canvas, int width, int height)
    {
        canvas.Clear(new SKColor(0xF3, 0xE4, 0xC8));
        var size = Math.Min((float)width / Columns, (float)height * Columns / icons.Count);
        using var card = new SKPaint { Color = new SKColor(0xFF, 0xFA, 0xEF), IsAntialias = true };
        for (var i = 0; i < icons.Count; i++)
        {
            var area = SKRect.Create(i % Columns * size + 8, i / Columns * size + 8, size - 16, size - 16);
            canvas.DrawRoundRect(area, 16, 16, card);
            if (icons[i] is { } icon) canvas.DrawImage(icon, area, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        }
    }
}
