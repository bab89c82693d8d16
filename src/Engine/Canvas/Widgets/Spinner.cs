using System.Numerics;
using Halvorn.Engine.Canvas.Drawing;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>Somebody is fetching something: a bow runs around a paw, once a second.</summary>
public class Spinner : Stack
{
    /// <summary>In the place of a large picture it stays a small sign.</summary>
    private const float LargestSize = 96;

    private Bow? bow;

    protected override Extent MeasureWidth() => Extent.Fixed(64);

    protected override Extent MeasureHeight(float width) => Extent.Fixed(width);

    protected internal override void OnCreate()
    {
        base.OnCreate();
        bow = Object.Create("Bow").Add<Bow>();
    }

    protected internal override void OnUpdate(float seconds) =>
        bow!.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -(float)(World.Clock.Time % 1) * MathF.Tau);

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        var size = SizeIn(area);
        canvas.Arc(area.Centre, size / 2 - 5, 8, 0, 359.9f, Theme.Colours.SandDeep);
        canvas.Icon("paw", area.Middle(size * 0.48f, size * 0.48f));
    }

    private static float SizeIn(SKRect area) => Math.Min(Math.Min(area.Width, area.Height), LargestSize);

    /// <summary>Turned instead of painted anew.</summary>
    private sealed class Bow : Element
    {
        protected override void Paint(SKCanvas canvas, SKRect area) =>
            canvas.Arc(area.Centre, SizeIn(area) / 2 - 5, 8, -90, 100, Theme.Colours.Orange);
    }
}
