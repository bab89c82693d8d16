using Halvorn.Engine.Scene;
using Halvorn.Engine.Sketching;
using SkiaSharp;

namespace Halvorn.Fennic.Debug.Pages;

/// <summary>Shows in the corner how long a frame takes. It stands alone, for any scene that is to be measured.</summary>
public sealed class FPSDisplay : Component
{
    private static readonly SKColor Ground = new(128, 128, 128, 204);

    private float deltaTime;

    public string Text => deltaTime > 0 ? $"{deltaTime * 1000:0.0} ms ({1 / deltaTime:0.} fps)" : "";

    protected override void OnEnable() => World.System<Sketches>().Writing += Write;

    protected override void OnUpdate(float seconds) => deltaTime += (World.Clock.RealDelta - deltaTime) * 0.1f;

    protected override void OnDisable() => World.System<Sketches>().Writing -= Write;

    private void Write(Sketch sketch)
    {
        using (sketch.Panel(0, 0, sketch.Width / 8, Ground)) sketch.Label(Text);
    }
}
