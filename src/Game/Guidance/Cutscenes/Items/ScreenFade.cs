using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Timelines;
using Halvorn.Fennic.Ui.Loading;
using SkiaSharp;

namespace Halvorn.Fennic.Guidance.Cutscenes.Items;

/// <summary>Covers the screen with a colour that changes over its time.</summary>
public abstract class ScreenFade(SKColor from, SKColor to) : TimelineItem
{
    public SKColor From { get; set; } = from;
    public SKColor To { get; set; } = to;

    protected static Wash? Cover => ScreenFader.Instance?.FadeImg;

    protected override void OnBegin() => Cover?.Object.ActiveSelf = true;

    protected override void OnRun(float passed)
    {
        var share = Duration > 0 ? Math.Clamp(passed / Duration, 0, 1) : 1;
        Cover?.Colour = From.Mix(To, share).WithAlpha((byte)float.Lerp(From.Alpha, To.Alpha, share));
    }

    /// <summary>No scene leaves the screen dark, however it ends.</summary>
    protected override void OnDisable() => Cover?.Colour = SKColors.Empty;
}
