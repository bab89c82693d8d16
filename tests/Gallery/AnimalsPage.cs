/*
 * Lays out the animal figures on a FigureSheet, filtered by the host's Selection, and gives each
 * one the clips of the selected states. Open makes the sheet that Draw labels, so it has to run
 * first.
 */
using System.Numerics;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Scene;
using SkiaSharp;

namespace Halvorn.Gallery;

/// <summary>All species of the zoo. "--only owl,seal" shows some of them from nearer, "--state sleep" lets them do that.</summary>
public sealed class AnimalsPage : IPage
{
    private FigureSheet sheet = null!;

    public void Open(Host host, SceneObject root)
    {
        var selection = host.World.System<Selection>();
        string[] ids = [.. FigureSheet.Figures.Animals.Keys.Where(id => id.StartsWith("animal_", StringComparison.Ordinal) && selection.Takes(id))];
        // Ten columns at most, or four for a chosen few, and no more than there are animals: three
        // chosen ones get three.
        sheet = new FigureSheet(root, ids.Length, Math.Min(ids.Length, selection.Only.Length == 0 ? 10 : 4), new Vector2(1.35f, 2.75f));
        foreach (var id in ids)
        {
            var animal = sheet.Add(id["animal_".Length..].Replace('_', ' '), id);
            foreach (var state in selection.States) animal.Play(FigureSheet.Figures.RepertoireOf(id).Clips[state], rounds: 0);
        }
    }

    public void Draw(SKCanvas canvas, int width, int height) => sheet.DrawNames(canvas, height);
}
