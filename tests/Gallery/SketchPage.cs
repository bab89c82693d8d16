/*
 * Shows a panel of controls that is written anew each time Sketches raises Writing, along with
 * wire shapes in the world. Open places the camera and adds a Writer, which calls Write while it
 * is enabled. The controls return their results at once, so the fields of the page carry the name,
 * the count and the choice from one call to the next.
 */
using System.Numerics;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Sketching;
using SkiaSharp;

namespace Halvorn.Gallery;

/// <summary>A panel for testers with all that it can hold, and lines in the world.</summary>
public sealed class SketchPage : IPage
{
    private static readonly string[] Animals = ["Lion", "Zebra", "Penguin"];
    private string name = "Fennec";
    private int presses, chosen = 1;

    public void Open(Host host, SceneObject root)
    {
        var camera = root.Create("Camera").Add<CameraView>();
        camera.Transform.Position = new Vector3(2, 4, -12);
        camera.Transform.LookAt(new Vector3(2, 1, 0));
        root.Add(new Writer(Write));
    }

    private void Write(Sketch sketch)
    {
        var wires = World.Current.System<Wires>();
        wires.Box(new Bounds(new(-1, 0, -1), new(1, 2, 1)), SKColors.Yellow);
        wires.Sphere(new Vector3(0, 1, 0), 1, SKColors.Cyan);
        using (sketch.Panel(400, 60, 500))
        {
            using (sketch.Row())
            {
                // Both buttons come before the label, so it shows the new count in the same call.
                if (sketch.Button("<", 50, 50)) presses--;
                if (sketch.Button(">", 50, 50)) presses++;
                sketch.Label($"{name} {presses}", Sketch.Large);
            }
            sketch.Label("A label that is so long that it does not fit into one line of this panel goes on in the next one.");
            using (sketch.Row())
            {
                sketch.Label("Name:");
                // What the field returns has to be stored, or the next call would pass the old
                // text again.
                name = sketch.Field(name);
            }
            chosen = sketch.Choose(Animals, chosen);
            // Holds for what is written after it, so it is set back to null before the list.
            sketch.Tint = SKColors.DarkRed;
            sketch.HeldButton("Held down");
            sketch.Tint = null;
            using (sketch.Scroll(100))
                for (var i = 1; i <= 20; i++) sketch.Label($"Line {i} of a long list");
        }
    }

    /// <summary>Listens as long as the page is open.</summary>
    private sealed class Writer(Action<Sketch> write) : Component
    {
        /// <summary>
        /// Adds and removes the same delegate; without the removal a closed page would go on
        /// writing.
        /// </summary>
        protected override void OnEnable() => World.System<Sketches>().Writing += write;
        protected override void OnDisable() => World.System<Sketches>().Writing -= write;
    }
}
