/*
 * Draws a plate with a round level badge over its left end, and beside the badge the park's name,
 * the experience and a progress bar. Setting a property goes through Show; the places are reckoned
 * anew from the area at each painting.
 */
using Halvorn.Engine.Canvas.Drawing;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>The player's level, the park's name and how far it is to the next level.</summary>
public class PlayerPlate : Control
{
    public int Level { get; set => Show(ref field, value); } = 1;
    public string Park { get; set => Show(ref field, value); } = "";

    /// <summary>From 0 to 1.</summary>
    public float Progress { get; set => Show(ref field, value); }

    /// <summary>The same in numbers.</summary>
    public string Experience { get; set => Show(ref field, value); } = "";

    protected override float Bleed => 24;

    protected override Extent MeasureWidth() => new(200, 300);

    protected override Extent MeasureHeight(float width) => Extent.Fixed(48);

    protected override void PaintControl(SKCanvas canvas, SKRect area)
    {
        // Begins at the badge's middle, so that the badge covers the plate's left end.
        var plate = area with { Left = area.Left + area.Height / 2 };
        canvas.Plate(plate, plate.Height / 2, Theme.Tones.Plate.In(State), Theme.Lines.Medium, Theme.Shadows.Panel);

        var words = new SKRect(area.Left + area.Height + 8, area.Top + 6, area.Right - 20, area.Bottom - 8);
        var flow = new Flow(words, 2);
        // The bar must be taken from the flow first: what is left above it is the line for both
        // texts.
        canvas.Bar(flow.Bottom(Theme.Sizes.Bar), Progress, Theme.Tones.Green);
        // Ends 8 before the experience, so a longer number leaves the name less room.
        canvas.Write(Park, Theme.Texts.Label, flow.Rest with { Right = words.Right - Theme.Texts.Small.WidthOf(Experience) - 8 });
        canvas.Write(Experience, Theme.Texts.Small, flow.Rest, Spot.Right);

        // With a height of 48 it is 56 wide and stands out by 4 on three sides; the words begin 4
        // to the right of it.
        var badge = Areas.Around(new(area.Left + area.Height / 2, area.MidY), area.Height + 8, area.Height + 8);
        canvas.Plate(badge, badge.Height / 2, Theme.Tones.Green, Theme.Lines.Medium, Theme.Shadows.Button);
        canvas.Write($"{Level}", Theme.Texts.Floating.On(Theme.Tones.Green), badge, Spot.Centre);
    }
}
