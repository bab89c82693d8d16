/*
 * Gives a stack a background, flat if the style has a flat colour, otherwise a plate with tone,
 * rim and shadow.
 */
using Halvorn.Engine.Canvas.Drawing;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>A plate that other things lie on.</summary>
public class Panel : Stack
{
    public Panel() => CatchesPointer = true;

    public PanelStyle Style { get; set => Show(ref field, value); } = Theme.Panels.Plate;

    /// <summary>
    /// Drop plus three blurs: 4 and 6 give 22. Without a shadow nothing stands out.
    /// </summary>
    protected override float Bleed => Style.Shadow is { } shadow ? shadow.Drop + 3 * shadow.Blur : 0;
    protected override float ClipRadius => Style.Radius;

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        if (Style.Flat is { } colour) canvas.Fill(area, Style.Radius, colour);
        else canvas.Plate(area, Style.Radius, Style.Tone, Style.Rim, Style.Shadow);
    }
}
