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

    protected internal override void OnUpdate(float seconds) => bow!.Turn = (float)(World.Clock.Time % 1);

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        var size = SizeIn(area);
        canvas.Arc(area.Centre, size / 2 - 5, 8, 0, 359.9f, Theme.Colours.SandDeep);
        canvas.Icon("paw", area.Middle(size * 0.48f, size * 0.48f));
    }

    private static float SizeIn(SKRect area) => Math.Min(Math.Min(area.Width, area.Height), LargestSize);

    /// <summary>Painted anew instead of turned: the corners of a turned square would touch much that is around it.</summary>
    private sealed class Bow : Element
    {
        /// <summary>From 0 to 1.</summary>
        public float Turn { get; set => Show(ref field, value); }

        protected override float Bleed => 0;

        protected override void Paint(SKCanvas canvas, SKRect area) =>
            canvas.Arc(area.Centre, SizeIn(area) / 2 - 5, 8, 360 * Turn - 90, 100, Theme.Colours.Orange);
    }
}
