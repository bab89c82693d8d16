/*
 * Opens the sample park in a child of the root, lays the interface from its template over it, and
 * then places two canvases at fixed spots in the park. All of it hangs below the root and goes
 * with it. The assembly's classes are registered before the template is loaded.
 */
using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Text;
using Halvorn.Fennic.Ui.Kit.Places;

namespace Halvorn.Gallery.Hud;

/// <summary>The interface over the running park, with a label and an arrow that stand in the park itself.</summary>
public sealed class HudPage : IPage
{
    public void Open(Host host, SceneObject root)
    {
        Classes.Add(typeof(HudPage).Assembly);
        Language.Current = "en";
        new ParkPage().Open(host, root.Create("Park"));
        Template.Load("gallery/Hud").Create(root);

        // Unit scales the canvas to the park: 240 by 56 at 0.012 is 2.88 by 0.67.
        var label = root.Create("Label").Add(new SceneCanvas { Size = new(240, 56), Unit = 0.012f });
        label.Transform.Position = new(24, 3.4f, 24);
        label.Object.Add<WorldUILookAtCamera>();
        var words = new Text { Content = "Fountain", Style = Theme.Texts.Floating, At = Spot.Centre, Edges = default };
        label.Object.Create("Words").Add(words);

        var arrow = root.Create("Arrow").Add(new SceneCanvas { Size = new(64, 64), Unit = 0.02f });
        arrow.Transform.Position = new(24, 0.05f, 20);
        // A quarter turn about the x axis lays the upright canvas flat, just above the ground.
        arrow.Transform.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI / 2);
        arrow.Object.Create("Button").Add(new IconButton { Icon = "arrow-up", Style = Theme.Tones.Green, Edges = default });
    }
}
