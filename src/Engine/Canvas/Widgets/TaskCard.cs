/*
 * Paints a task's icon, title and progress on a card of fixed height. Done and Wanted alone decide
 * between two looks: below Wanted there is an amount with a bar, from Wanted on a green card with
 * a gift. Each call on a Flow takes a piece off what is left, so the order of the calls sets the
 * layout.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Layout;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>A running task at the edge of the screen. A finished one turns green and waits for a tap.</summary>
public class TaskCard : Control
{
    [Words]
    public string Title { get; set => Show(ref field, value); } = "";

    [IconName]
    public string Icon { get; set => Show(ref field, value); } = "";

    public int Done { get; set => Show(ref field, value); }
    public int Wanted { get; set => Show(ref field, value); } = 1;

    /// <summary>For numbers that are too long to write.</summary>
    public bool AsPercentage { get; set => Show(ref field, value); }

    protected override float Radius => Theme.Radii.Card + 4;
    protected override float Bleed => 24;

    protected override Extent MeasureWidth() => new(200, 248);

    protected override Extent MeasureHeight(float width) => Extent.Fixed(72);

    protected override void PaintControl(SKCanvas canvas, SKRect area)
    {
        var finished = Done >= Wanted;
        var tone = finished ? Theme.Tones.Green : Theme.Tones.Plate;
        canvas.Plate(area, Radius, tone.In(State), Theme.Lines.Medium, Theme.Shadows.Panel);

        var flow = new Flow(area.Inset(12, 10), 12);
        canvas.Icon(Icon, flow.Left(Theme.Sizes.IconLarge).Middle(Theme.Sizes.IconLarge, Theme.Sizes.IconLarge));
        if (finished)
        {
            canvas.Icon("gift", flow.Right(32).Middle(32, 32));
            canvas.Write(Title, Theme.Texts.Label.On(tone), flow.Rest, lines: 2);
            return;
        }
        var lines = new Flow(flow.Rest, 4);
        var last = new Flow(lines.Bottom(Theme.Sizes.Bar), 8);
        // The long 100L keeps large numbers from overflowing. Division rounds down, so 199 of 200
        // reads 99%. With Done at 0 or more, Wanted is above 0 here, as the finished case has
        // returned.
        var amount = AsPercentage ? $"{100L * Done / Wanted}%" : $"{Done} / {Wanted}";
        // At least 44 is kept for the amount, so the bar keeps its length while short amounts
        // change.
        canvas.Write(amount, Theme.Texts.Small, last.Right(MathF.Max(44, Theme.Texts.Small.WidthOf(amount))), Spot.Right);
        canvas.Bar(last.Rest, (float)Done / Wanted, Theme.Tones.Orange);
        canvas.Write(Title, Theme.Texts.Label, lines.Rest, lines: 2);
    }
}
