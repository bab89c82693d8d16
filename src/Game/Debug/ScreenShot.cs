using System.Collections;
using Halvorn.Engine.Device;
using Halvorn.Engine.Input;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using SkiaSharp;

namespace Halvorn.Fennic.Debug;

/// <summary>Saves what is to be seen when a key is pressed.</summary>
public sealed class ScreenShot : Component
{
    public Key Key { get; set; } = Key.F12;

    /// <summary>How many it has saved in this run. Those of the last run give way.</summary>
    public int Counter { get; private set; }

    public void Capture() => StartRoutine(Save());

    protected override void OnUpdate(float seconds)
    {
        if (World.System<InputState>().Pressed(Key)) Capture();
    }

    private IEnumerator Save()
    {
        yield return Wait.EndOfFrame;
        var folder = Directory.CreateDirectory(Path.Combine(World.System<Folders>().Data, "Screenshots")).FullName;
        using var picture = World.System<Display>().Picture();
        using var file = File.Create(Path.Combine(folder, $"Screenshot_{Counter++}.png"));
        picture.Encode(file, SKEncodedImageFormat.Png, 100);
    }
}
