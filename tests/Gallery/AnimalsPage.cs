using System.Numerics;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Scene;
using SkiaSharp;

namespace Halvorn.Gallery;

/// <summary>All species of the zoo.</summary>
public sealed class AnimalsPage : IPage
{
    private FigureSheet sheet = null!;

    public void Open(Host host, SceneObject root)
    {
        string[] ids = [.. FigureSheet.Figures.Animals.Keys.Where(id => id.StartsWith("animal_", StringComparison.Ordinal))];
        sheet = new FigureSheet(root, ids.Length, 10, new Vector2(1.35f, 2.75f));
        foreach (var id in ids) sheet.Add(id["animal_".Length..].Replace('_', ' '), id);
    }

    public void Draw(SKCanvas canvas, int width, int height) => sheet.DrawNames(canvas, height);
}
