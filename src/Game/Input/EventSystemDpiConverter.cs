using Halvorn.Engine.Canvas;
using Halvorn.Engine.Device;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Input;

/// <summary>Lets a pointer shake by the same length on any screen before its press becomes a drag.</summary>
public sealed class EventSystemDpiConverter : Component
{
    private float usual;

    /// <summary>The pixels of an inch for which the canvas is set up.</summary>
    public int BaseDpi { get; set; } = 170;

    protected override void OnEnable()
    {
        var stage = World.System<CanvasStage>();
        usual = stage.Shake;
        stage.Shake = (int)usual * (int)World.System<Display>().Density / BaseDpi;
    }

    protected override void OnDisable() => World.System<CanvasStage>().Shake = usual;
}
