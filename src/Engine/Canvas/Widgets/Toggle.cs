using Halvorn.Engine.Canvas.Drawing;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>A switch that acts at once.</summary>
public class Toggle : Switch
{
    protected override Extent MeasureWidth() => Extent.Fixed(72);

    protected override Extent MeasureHeight(float width) => Extent.Fixed(Theme.Sizes.ButtonSmall);

    protected override void PaintControl(SKCanvas canvas, SKRect area)
    {
        var off = Theme.Tones.Grey with { Rim = Theme.Colours.RimLight, Top = Theme.Colours.SandDeep, Bottom = Theme.Colours.Sand };
        var track = (On ? Theme.Tones.Green : off).In(State);
        canvas.Fill(area, area.Height / 2, track.Rim);
        canvas.Fill(area.Inset(3), area.Height / 2 - 3, track.Bottom, track.Top);

        var knob = area with { Left = On ? area.Right - area.Height : area.Left, Right = On ? area.Right : area.Left + area.Height };
        canvas.Key(knob, area.Height / 2, Theme.Tones.Cream with { Rim = track.Rim }, State);
        if (On) canvas.Icon("confirm", FaceOf(knob).Middle(24, 24), Theme.Tones.Cream with { Text = track.Rim });
    }
}
