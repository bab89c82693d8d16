using System.Numerics;
using Halvorn.Engine.Canvas.Drawing;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Widgets;

/// <summary>Somebody is fetching something: a bow runs around a paw, once a second.</summary>
public class Spinner : Stack
{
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
        canvas.Arc(area.Centre, area.Height / 2 - 5, 8, 0, 359.9f, Theme.Colours.SandDeep);
        canvas.Icon("paw", area.Middle(area.Height * 0.48f, area.Height * 0.48f));
    }

    /// <summary>Turned instead of painted anew.</summary>
    private sealed class Bow : Element
    {
        protected override void Paint(SKCanvas canvas, SKRect area) =>
            canvas.Arc(area.Centre, area.Height / 2 - 5, 8, -90, 100, Theme.Colours.Orange);
    }
}
