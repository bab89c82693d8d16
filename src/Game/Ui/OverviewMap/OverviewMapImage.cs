using Halvorn.Engine.Canvas;
using SkiaSharp;

namespace Halvorn.Fennic.Ui.OverviewMap;

/// <summary>Shows the picture of the park so that each of its pixels is a sharp square, the north at the top.</summary>
public sealed class OverviewMapImage : Element
{
    public SKImage? Texture
    {
        get;
        set
        {
            field = value;
            RedrawItself();
        }
    }

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        if (Texture is null) return;
        canvas.Save();
        canvas.Scale(1, -1, 0, area.MidY);
        canvas.DrawImage(Texture, area, new SKSamplingOptions(SKFilterMode.Nearest));
        canvas.Restore();
    }
}
