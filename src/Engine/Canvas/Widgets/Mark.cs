/*
 * Paints a label beside a square box and leaves the box's content to PaintMark. The label turns
 * grey when the mark is disabled; PaintMark has to show the state in the box itself.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Layout;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>A mark to set, with its words beside it.</summary>
public abstract class Mark : Switch
{
    private const float Box = 32, Between = Theme.Space.Small + 4;

    [Words]
    public string Label { get; set => Change(ref field, value); } = "";

    protected override bool Springs => false;

    protected override Extent MeasureWidth()
    {
        var words = Label == "" ? 0 : Between + Theme.Texts.Body.WidthOf(Label);
        // It can shrink until the words and their gap have 60 percent of their width: if they take
        // 110, it wants 142 and accepts 98.
        return new(Box + words * 0.6f, Box + words);
    }

    protected override Extent MeasureHeight(float width) => Extent.Fixed(Box);

    protected override void PaintControl(SKCanvas canvas, SKRect area)
    {
        var box = SKRect.Create(area.Left, area.MidY - Box / 2, Box, Box);
        PaintMark(canvas, box);
        var colour = State == State.Disabled ? Theme.Tones.Grey.Text : Theme.Colours.Ink;
        canvas.Write(Label, Theme.Texts.Body with { Colour = colour }, area with { Left = box.Right + Between });
    }

    protected abstract void PaintMark(SKCanvas canvas, SKRect box);
}
