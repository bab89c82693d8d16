using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Layout;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>The button with words on it. Green leads on, cream is the other choice, red destroys.</summary>
public class Button : Control
{
    [Words]
    public string Label { get; set => Change(ref field, value); } = "";

    [IconName]
    public string? Icon { get; set => Change(ref field, value); }
    public Tone Style { get; set => Show(ref field, value); } = Theme.Tones.Green;

    /// <summary>Room for the words in any language, on the grid.</summary>
    protected override Extent MeasureWidth()
    {
        var style = Theme.Texts.Button;
        var words = style.WidthOf(Label) + (Icon is null ? 0 : MathF.Round(style.Size * 1.5f) + MathF.Round(style.Size * 0.35f));
        return new(96, MathF.Max(144, MathF.Ceiling((words + 56) / 8) * 8));
    }

    protected override Extent MeasureHeight(float width) => Extent.Fixed(Theme.Sizes.Button);

    protected override void PaintControl(SKCanvas canvas, SKRect area)
    {
        canvas.Key(area, area.Height / 2, Style, State);
        var coloured = Style.In(State);
        var letters = area.Height < Theme.Sizes.Button ? Theme.Texts.Strong : Theme.Texts.Button;
        canvas.Caption(Icon, Label, letters.On(coloured), FaceOf(area).Inset(area.Height * 0.4f, 0), coloured, Opacity);
    }
}
