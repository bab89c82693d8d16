/*
 * Paints two rounded areas, one inside the other, while the padding keeps the content off the rim
 * that stays visible between them.
 */
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Rules.Parks;
using SkiaSharp;

namespace Halvorn.Fennic.Ui.OverviewMap;

/// <summary>The wooden frame of the map, with untouched country behind it, or the open sea.</summary>
public sealed class MapFrame : Stack
{
    private const float Wood = 6, Corner = 20;

    private static readonly SKColor Country = new(0xFF6F8A55), FarCountry = new(0xFF5F7A49), Sea = new(0xFF4FB3C8), FarSea = new(0xFF3C9DB6);

    public MapFrame() => (Padding, CatchesPointer) = (new(Wood), true);

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        canvas.Fill(area, Corner, Theme.Colours.Rim);
        // Asked at each painting, so the colours fit the park type of that moment.
        var (near, far) = BaseParkManager.CurrentParkType == ParkType.Ocean ? (Sea, FarSea) : (Country, FarCountry);
        // A radius of 20 - 6 = 14 keeps the rim equally wide around the corners.
        canvas.Fill(area.Inset(Wood), Corner - Wood, near, far);
    }
}
