/*
 * Puts the people whom the world's Selection takes on a sheet sized by their number, and lets the
 * sheet draw their names.
 */
using System.Numerics;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Scene;
using SkiaSharp;

namespace Halvorn.Gallery;

/// <summary>Visitors, employees and characters.</summary>
public sealed class PeoplePage : IPage
{
    private FigureSheet sheet = null!;

    public void Open(Host host, SceneObject root)
    {
        string[] people = [.. FigureSheet.Figures.People.Keys.Where(host.World.System<Selection>().Takes)];
        sheet = new FigureSheet(root, people.Length, Math.Min(people.Length, 14), new Vector2(0.95f, 3.2f));
        // Cuts the id after its first underscore, so visitor_02 is labelled 02.
        foreach (var id in people) sheet.Add(id[(id.IndexOf('_') + 1)..], id, size: 1);
    }

    public void Draw(SKCanvas canvas, int width, int height) => sheet.DrawNames(canvas, height);
}
