using Halvorn.Engine.Input;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Sketching;
using Halvorn.Fennic.Debug.Overlay;

namespace Halvorn.Fennic.Debug.Pages;

/// <summary>One of all components of a kind that the scene had when they were last looked for.</summary>
internal sealed class SceneObjectChoice<T> where T : Component
{
    private List<T> found = [];

    public T? Selected
    {
        get => field.Exists() ? field : null;
        private set;
    }

    public void Refresh()
    {
        found = [.. World.Current.FindAll<T>()];
        Selected = found.FirstOrDefault();
    }

    public void FollowKeys()
    {
        var input = World.Current.System<InputState>();
        if (input.Pressed(DebugKeys.Down)) Step(1);
        if (input.Pressed(DebugKeys.Up)) Step(-1);
    }

    /// <summary>Its name, and arrows to the others.</summary>
    public void Print(Sketch sketch)
    {
        if (Selected is { } shown) Step(sketch.Stepper(shown.Object.Name));
    }

    /// <summary>Shows in the park which one it is.</summary>
    public void Mark(Wires wires)
    {
        if (Selected is { } shown) wires.Sphere(shown.Transform.Position, 0.5f, SkiaSharp.SKColors.White);
    }

    private void Step(int step)
    {
        if (step != 0 && found.Count > 0) Selected = found[(found.FindIndex(each => each == Selected) + step + found.Count) % found.Count];
    }
}
