/*
 * Shows whether the device has a touch screen and how many touches there are. Both are read from
 * the systems of the world at each drawing, so the page keeps no state of its own.
 */
using Halvorn.Engine.Device;
using Halvorn.Engine.Input;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Sketching;
using Halvorn.Fennic.Debug.Overlay;

namespace Halvorn.Fennic.Debug.Pages;

/// <summary>Counts the fingers on the screen.</summary>
public sealed class InputDebugMode : AbstractDebugMode
{
    public override string Name => "Input";
    public override string Description => "";
    public override int Priority => 0;

    public override void PrintStaticContent(Sketch sketch) { }

    public override void PrintScrollViewContent(Sketch sketch)
    {
        sketch.Label($"touchSupported: {World.Current.System<Machine>().HasTouchScreen}", DebugView.LABEL_STYLE);
        sketch.Label($"touches: {World.Current.System<InputState>().Touches.Count}", DebugView.LABEL_STYLE);
    }
}
