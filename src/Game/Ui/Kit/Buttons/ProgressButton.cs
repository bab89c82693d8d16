/*
 * Combines a ProgressBar, kept as a child object, with up to two icons and a text that it paints
 * itself. Parts divides the inner area for both: ArrangeMembers puts the bar into the middle
 * piece, and PaintControl draws into the others. Both must use the same division, or the bar would
 * overlap what is painted.
 */
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Ui.Kit.Amounts;
using SkiaSharp;

namespace Halvorn.Fennic.Ui.Kit.Buttons;

/// <summary>A button that shows how far something is: a task, one of its conditions.</summary>
public sealed class ProgressButton : Control
{
    /// <summary>
    /// With InterpolateColor on, the bar would change its tone with each amount.
    /// </summary>
    private readonly ProgressBar bar = new() { InterpolateColor = false };
    private Sprite? icon, additionalIcon;
    private string additionalIconText = "";

    public ProgressButton() => Padding = new(16, 0);

    /// <param name="maxProgress">-1 leaves it as it is.</param>
    public void UpdateProgress(long currentProgress, long maxProgress, bool showAsPercentage)
    {
        bar.ShowAsPercentage = showAsPercentage;
        // Both amounts go in together, so the bar never shows the new progress against the former
        // maximum. If -1 comes before any maximum was set, that is still 0, and progress above 0
        // shows as full.
        bar.UpdateCurrentAndMaxAmount(currentProgress, maxProgress == -1 ? bar.MaxAmount : maxProgress);
    }

    /// <summary>What it is about.</summary>
    public void SetIcon(Sprite? sprite) => Change(ref icon, sprite);

    /// <summary>Stands at its end: where it happens, what it brings.</summary>
    public void SetAdditionalIcon(Sprite? sprite) => Change(ref additionalIcon, sprite);

    /// <summary>
    /// Null is stored as an empty text, for which Parts reserves no room.
    /// </summary>
    public void SetAdditionalIconText(string? text) => Change(ref additionalIconText, text ?? "");

    protected override void OnCreate()
    {
        base.OnCreate();
        Object.Create("Progress").Add(bar);
    }

    protected override Extent MeasureWidth() => new(160, 280);

    protected override Extent MeasureHeight(float width) => Extent.Fixed(Theme.Sizes.Button);

    protected override void ArrangeMembers()
    {
        var room = Parts().Middle;
        Place(bar, room.Middle(room.Width, 24));
    }

    protected override void PaintControl(SKCanvas canvas, SKRect area)
    {
        var tone = Theme.Tones.Cream;
        canvas.Key(area, area.Height / 2, tone, State);
        var (first, text, last, _) = Parts();
        icon?.Draw(canvas, icon.PlaceIn(first, Spot.Centre));
        additionalIcon?.Draw(canvas, additionalIcon.PlaceIn(last, Spot.Centre));
        canvas.Write(additionalIconText, Theme.Texts.Label.On(tone.In(State)), text, Spot.Right);
    }

    private (SKRect Icon, SKRect Text, SKRect Additional, SKRect Middle) Parts()
    {
        // The order of the calls sets the layout: the additional icon takes the right end first,
        // the text goes to its left, and the bar gets what remains. A missing piece takes no width
        // and leaves its room to the bar.
        var flow = new Flow(FaceOf(Inside), Theme.Space.Small);
        var first = icon is null ? default : flow.Left(Theme.Sizes.Icon);
        var last = additionalIcon is null ? default : flow.Right(Theme.Sizes.Icon);
        var text = additionalIconText == "" ? default : flow.Right(Theme.Texts.Label.WidthOf(additionalIconText));
        return (first, text, last, flow.Rest);
    }
}
