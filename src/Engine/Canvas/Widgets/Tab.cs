/*
 * A pill-shaped Switch with a caption, orange while it is on. Because Excludes is true, Switch
 * looks for the nearest SwitchGroup above when no Group is set, and that group switches the other
 * tabs off.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Layout;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>Chooses what a window shows. The chosen one is orange. In a row, tabs share the room as their words need it.</summary>
public class Tab : Switch
{
    private static readonly Tone Other = Theme.Tones.Cream with
    {
        Top = Theme.Colours.Sand, Bottom = Theme.Colours.SandDeep, Rim = Theme.Colours.Line.Mix(Theme.Colours.Rim, 0.25f),
    };

    public Tab() => Grow = 1;

    [Words]
    public string Label { get; set => Change(ref field, value); } = "";

    [IconName]
    public string? Icon { get; set => Change(ref field, value); }

    protected override bool Excludes => true;

    protected override Extent MeasureWidth()
    {
        var words = Theme.Texts.Label.WidthOf(Label) + (Icon is null ? 0 : 28);
        // Words 100 wide give an extent from 60 + Large to 100 + 2 * Large; an icon counts as 28
        // more.
        return new(words * 0.6f + Theme.Space.Large, words + 2 * Theme.Space.Large);
    }

    protected override Extent MeasureHeight(float width) => Extent.Fixed(Theme.Sizes.Tab);

    protected override void PaintControl(SKCanvas canvas, SKRect area)
    {
        var coloured = (On ? Theme.Tones.Orange : Other).In(State);
        // The radius of half the height makes the ends round; only the chosen tab casts a shadow.
        canvas.Plate(area, area.Height / 2, coloured, Theme.Lines.Thin, On ? Theme.Shadows.Button : null);
        canvas.Caption(Icon, Label, Theme.Texts.Label.On(coloured), area.Inset(Theme.Space.Medium, 0), opacity: Opacity);
    }
}
