using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using SkiaSharp;

namespace Halvorn.Fennic.Ui.OverviewMap;

/// <summary>The wooden frame of the map, with untouched country behind it.</summary>
public sealed class MapFrame : Stack
{
    private const float Wood = 6, Corner = 20;

    private static readonly SKColor Country = new(0xFF6F8A55), FarCountry = new(0xFF5F7A49);

    public MapFrame() => (Padding, CatchesPointer) = (new(Wood), true);

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        canvas.Fill(area, Corner, Theme.Colours.Rim);
        canvas.Fill(area.Inset(Wood), Corner - Wood, Country, FarCountry);
    }
}
