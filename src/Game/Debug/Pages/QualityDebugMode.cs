/*
 * Shows display and frame rate figures, and sets the target rate or vertical sync from one shared
 * number field. Update feeds the average, while the other values are read from the engine at each
 * drawing.
 */
using System.Globalization;
using Halvorn.Engine.Device;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Sketching;
using Halvorn.Fennic.Debug.Overlay;

namespace Halvorn.Fennic.Debug.Pages;

/// <summary>Shows how many frames are drawn, and lets testers ask for more or fewer.</summary>
public sealed class QualityDebugMode : AbstractDebugMode
{
    private const int LowestRate = 10, Space = 16;

    private readonly FrameRate frames = new();
    private string parameter1 = "";

    public override string Name => "Quality Settings";
    public override string Description => "Everything related to quality, graphics, FPS...";
    public override int Priority => -1001;

    public override void Update(bool viewEnabled)
    {
        // Frames are counted while the page is visible, so the average leaves out the time when it
        // is not.
        if (viewEnabled) frames.Count();
    }

    public override void PrintStaticContent(Sketch sketch) { }

    public override void PrintScrollViewContent(Sketch sketch)
    {
        var (display, pace) = (World.Current.System<Display>(), World.Current.System<Pace>());
        sketch.Label($"Android: {OperatingSystem.IsAndroid()}", DebugView.LABEL_STYLE);
        sketch.Label($"iPhone: {OperatingSystem.IsIOS()}", DebugView.LABEL_STYLE);
        sketch.Label($"iOS: {OperatingSystem.IsIOS()}", DebugView.LABEL_STYLE);
        sketch.Label($"Refresh rate: {display.RefreshRate}", DebugView.LABEL_STYLE);
        sketch.Label($"Target frame rate: {pace.FrameRate}", DebugView.LABEL_STYLE);
        sketch.Label($"Vertical sync: {display.VerticalSync}", DebugView.LABEL_STYLE);
        sketch.Space(Space);
        sketch.Label($"FPS average: {frames.Average}", DebugView.LABEL_STYLE);
        sketch.Label($"FPS realtime: {MathF.Round(FrameRate.Live)}", DebugView.LABEL_STYLE);
        sketch.Space(Space);
        // Text that is no whole number gives null, and then neither button changes anything.
        var wanted = int.TryParse(parameter1, CultureInfo.InvariantCulture, out var number) ? number : default(int?);
        // The button has to stand before the check for a number, or it would not be drawn while
        // the field is empty. The rate is held at 10 or more: 5 becomes 10, 60 stays.
        if (sketch.Button("Set target frame rate", style: DebugView.BUTTON_STYLE) && wanted is { } rate)
            pace.FrameRate = Math.Max(LowestRate, rate);
        if (sketch.Button("Set vertical sync", style: DebugView.BUTTON_STYLE) && wanted is { } sync) display.VerticalSync = sync;
        sketch.Space(Space);
        // Read after the buttons, so a press uses the text as it was at the end of the previous
        // drawing.
        parameter1 = sketch.NamedField("Integer:", parameter1);
    }
}
