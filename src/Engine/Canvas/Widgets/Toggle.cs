/*
 * Paints a switch at the right end of its area, an optional icon at the left and the label in what
 * is left between them. The measuring methods ask for the room that PaintControl then shares out,
 * so sizes and gaps have to agree in both.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Layout;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>A switch that acts at once. If it has words of its own, they stand before it, and the whole line can be clicked.</summary>
public class Toggle : Switch
{
    private const float Track = 72, Between = 12;

    [Words]
    public string Label { get; set => Change(ref field, value); } = "";

    [IconName]
    public string? Icon { get; set => Change(ref field, value); }

    protected override bool Springs => Label == "";
    protected override string ClickSound => On ? "switch_off" : "switch_on";

    protected override Extent MeasureWidth()
    {
        if (Label == "") return Extent.Fixed(Track);
        var words = Theme.Texts.Body.WidthOf(Label);
        // The first figure, 0.6 of the label's one-line width, counts on the two lines that
        // PaintControl allows. A label 200 wide gives 120 and 200; without an icon, 84 is added
        // for the switch and its gap.
        return new Extent(words * 0.6f, words).Plus(Track + Between + (Icon is null ? 0 : Theme.Sizes.Icon + Between));
    }

    protected override Extent MeasureHeight(float width) => Extent.Fixed(Theme.Sizes.ButtonSmall);

    protected override void PaintControl(SKCanvas canvas, SKRect area)
    {
        var flow = new Flow(area, Between);
        PaintSwitch(canvas, flow.Right(Track));
        if (Icon is not null) canvas.Icon(Icon, flow.Left(Theme.Sizes.Icon).Middle(Theme.Sizes.Icon, Theme.Sizes.Icon), opacity: Opacity);
        if (Label != "") canvas.Write(Label, Theme.Texts.Body, flow.Rest, lines: 2);
    }

    private void PaintSwitch(SKCanvas canvas, SKRect area)
    {
        var off = Theme.Tones.Grey with { Rim = Theme.Colours.RimLight, Top = Theme.Colours.SandDeep, Bottom = Theme.Colours.Sand };
        var track = (On ? Theme.Tones.Green : off).In(State);
        canvas.Fill(area, area.Height / 2, track.Rim);
        // The radius shrinks by the same 3 as the inset, so the rim stays equally wide around the
        // round ends.
        canvas.Fill(area.Inset(3), area.Height / 2 - 3, track.Bottom, track.Top);

        var knob = area with { Left = On ? area.Right - area.Height : area.Left, Right = On ? area.Right : area.Left + area.Height };
        canvas.Key(knob, area.Height / 2, Theme.Tones.Cream with { Rim = track.Rim }, State);
        if (On) canvas.Icon("confirm", FaceOf(knob).Middle(24, 24), Theme.Tones.Cream with { Text = track.Rim });
    }
}
