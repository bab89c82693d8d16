/*
 * Paints a wheel of beams once and then turns the element as a whole through its transform, so the
 * turning itself asks for no new painting here.
 */
using System.Numerics;
using Halvorn.Engine.Canvas.Drawing;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>Beams of light behind something to be proud of. They turn slowly.</summary>
public class Rays : Element
{
    private const int Beams = 12;
    private const double Round = 20;

    public Rays() => (Moves, BlocksPointer) = (true, false);

    public SKColor Colour { get; set => Show(ref field, value); } = Theme.Colours.Gold;

    /// <summary>
    /// The angle comes from the clock, not from a sum of steps, so it can't drift: 5 seconds into a
    /// round of 20 it is a quarter turn. The remainder is taken as a double, before the cast could
    /// cost precision.
    /// </summary>
    protected internal override void OnUpdate(float seconds) =>
        Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -(float)(World.Clock.Time % Round / Round) * MathF.Tau);

    protected override Extent MeasureWidth() => Extent.Fixed(960);

    protected override Extent MeasureHeight(float width) => Extent.Fixed(width);

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        SKColor[] fading = [Colour, Colour.WithAlpha(0)];
        using var shader = SKShader.CreateRadialGradient(area.Centre, area.Width / 2, fading, SKShaderTileMode.Clamp);
        using var paint = new SKPaint { IsAntialias = true, Shader = shader };
        // Twelve beams begin 30 degrees apart and are 15 wide, which leaves gaps of the same
        // width.
        for (var i = 0; i < Beams; i++) canvas.DrawArc(area, i * 360f / Beams, 180f / Beams, true, paint);
    }
}
