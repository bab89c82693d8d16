/*
 * Shows one figure many times over, each copy repeating another clip of its repertoire. The index
 * chosen picks the id: Show empties the sheet and fills it anew, and Chooser draws two buttons
 * that change the index and call Show. Open creates the sheet, so it has to run before Draw.
 */
using System.Numerics;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Sketching;
using SkiaSharp;

namespace Halvorn.Gallery;

/// <summary>One species, or a visitor, with all that it can do.</summary>
public sealed class MotionsPage : IPage
{
    private const int Most = 28;

    private static readonly string[] Ids = [.. FigureSheet.Figures.Animals.Keys.Where(id => id.StartsWith("animal_", StringComparison.Ordinal)), "visitor_02"];

    private FigureSheet sheet = null!;
    private int chosen;

    public void Open(Host host, SceneObject root)
    {
        sheet = new FigureSheet(root, Most, 7, new Vector2(1.5f, 2.6f));
        Show();
        root.Add(new Chooser(this));
    }

    public void Draw(SKCanvas canvas, int width, int height) => sheet.DrawNames(canvas, height);

    private void Show()
    {
        sheet.Clear();
        foreach (var (name, clip) in FigureSheet.Figures.RepertoireOf(Ids[chosen]).Clips) sheet.Add(name, Ids[chosen]).Play(clip, rounds: 0);
    }

    /// <summary>Lets one choose the species.</summary>
    private sealed class Chooser(MotionsPage page) : Component
    {
        protected override void OnEnable() => World.System<Sketches>().Writing += Write;
        protected override void OnDisable() => World.System<Sketches>().Writing -= Write;

        private void Write(Sketch sketch)
        {
            using (sketch.Panel(10, 10, 240))
            {
                // A copy, so that the label still matches the figures on show and a press is
                // noticed by comparing the two.
                var chosen = page.chosen;
                using (sketch.Row())
                {
                    if (sketch.Button("<", 40, 32)) chosen--;
                    if (sketch.Button(">", 40, 32)) chosen++;
                    sketch.Label(Ids[page.chosen], Sketch.Large);
                }
                if (chosen == page.chosen) return;
                // Wraps at both ends. With 10 ids, -1 becomes 9 and 10 becomes 0; adding the
                // length first keeps the remainder from being negative.
                page.chosen = (chosen + Ids.Length) % Ids.Length;
                page.Show();
            }
        }
    }
}
