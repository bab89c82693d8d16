using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using SkiaSharp;

namespace Halvorn.Fennic.Park.WorldMap;

/// <summary>A piece of land in the sea of the world map. What is seen of its park stands on it.</summary>
public sealed class Island : Control
{
    private const int Capes = 14;
    private const float Cliff = 10;

    private static readonly SKColor Foam = SKColors.White.Fade(0.35f), Shallows = new(0xFF8FE3E0);

    /// <summary>In the sun; the shade is darker by itself.</summary>
    public SKColor Land { get; set => Show(ref field, value); } = new(0xFF9BD35E);

    public SKColor Beach { get; set => Show(ref field, value); } = new(0xFFF6E2A8);

    /// <summary>Any number gives it a coast of its own.</summary>
    public float Form { get; set => Show(ref field, value); }

    protected override float Radius => Theme.Radii.Window;
    protected override float Bleed => 16;

    protected override void PaintControl(SKCanvas canvas, SKRect area)
    {
        var (middle, size) = (new SKPoint(area.MidX, area.Top + area.Height * 0.58f), new SKSize(area.Width * 0.44f, area.Height * 0.3f));
        var light = State == State.Hover ? 0.2f : 0;
        Fill(canvas, middle, size, 1.17f, Foam);
        Fill(canvas, middle, size, 1.1f, Shallows);
        // One looks down on it from the south, so its steep side is seen there.
        Fill(canvas, new(middle.X, middle.Y + Cliff), size, 1, Beach.Mix(Theme.Colours.Rim, 0.55f));
        Fill(canvas, middle, size, 1, Beach);
        Fill(canvas, new(middle.X, middle.Y - 1), size, 0.9f, Land.Mix(SKColors.White, 0.25f + light), Land);
    }

    private void Fill(SKCanvas canvas, SKPoint middle, SKSize size, float share, SKColor colour, SKColor? below = null)
    {
        using var coast = CoastOf(middle, size, share);
        using var shader = below is { } lower
            ? SKShader.CreateLinearGradient(
                new(0, middle.Y - size.Height), new(0, middle.Y + size.Height), [colour, lower], SKShaderTileMode.Clamp)
            : null;
        using var paint = new SKPaint { IsAntialias = true, Color = colour, Shader = shader };
        canvas.DrawPath(coast, paint);
    }

    /// <summary>An ellipse with bays and capes.</summary>
    private SKPath CoastOf(SKPoint middle, SKSize size, float share)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(Between(Cape(0), Cape(1)));
        for (var i = 1; i <= Capes; i++) builder.QuadTo(Cape(i), Between(Cape(i), Cape(i + 1)));
        builder.Close();
        return builder.Detach();

        SKPoint Cape(int number)
        {
            var angle = number % Capes * MathF.Tau / Capes;
            var reach = share + 0.07f * MathF.Sin(angle * 3 + Form) + 0.05f * MathF.Sin(angle * 5 + Form * 2.3f);
            return new(middle.X + MathF.Cos(angle) * size.Width * reach, middle.Y + MathF.Sin(angle) * size.Height * reach);
        }

        static SKPoint Between(SKPoint one, SKPoint other) => new((one.X + other.X) / 2, (one.Y + other.Y) / 2);
    }
}
