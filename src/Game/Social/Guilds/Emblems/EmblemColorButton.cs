using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using SkiaSharp;

namespace Halvorn.Fennic.Social.Guilds.Emblems;

/// <summary>A pot with one of the colours of an emblem. While it is on, that colour can be changed.</summary>
public sealed class EmblemColorButton : Switch
{
    private const float Rim = 4;

    public SKColor Colour { get; set => Show(ref field, value); }

    /// <summary>Which of the two colours of its part; otherwise it is the secondary one.</summary>
    public bool IsPrimary { get; set; }

    /// <summary>It belongs to what lies behind the base.</summary>
    public bool IsBaseBg { get; set; }

    protected override bool Excludes => true;

    protected override void PaintControl(SKCanvas canvas, SKRect area)
    {
        canvas.Plate(area, Radius, On ? Theme.Tones.Orange : Theme.Tones.Cream.In(State), Theme.Lines.Thin, Theme.Shadows.Button);
        var pot = area.Inset(On ? Rim * 1.5f : Rim);
        canvas.Disc(pot.Centre, pot.Width / 2, Theme.Colours.Rim);
        canvas.Disc(pot.Centre, pot.Width / 2 - 1, Colour);
    }
}
