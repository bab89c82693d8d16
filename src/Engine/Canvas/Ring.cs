using SkiaSharp;

namespace Halvorn.Engine.Canvas;

/// <summary>Its members stand on a circle around its middle, the first at the top, clockwise.</summary>
public class Ring : Group
{
    /// <summary>From the middle to that of each member; not a number: as large as fits.</summary>
    public float Radius { get; set => Change(ref field, value); } = float.NaN;

    /// <summary>Where a member stands, in degrees counter-clockwise from the right.</summary>
    protected virtual float AngleOf(int member, int count) => 90 - 360f * member / count;

    protected override Extent MeasureWidth()
    {
        var largest = 0f;
        foreach (var member in Placed) largest = MathF.Max(largest, member.AskWidth().Wanted);
        return Extent.Fixed((float.IsNaN(Radius) ? largest : Radius * 2) + largest + Padding.Across);
    }

    protected override Extent MeasureHeight(float width) => Extent.Fixed(width - Padding.Across + Padding.Down);

    protected override void ArrangeMembers()
    {
        var members = Placed;
        var inside = Inside;
        for (var i = 0; i < members.Count; i++)
        {
            var width = members[i].AskWidth().Wanted;
            var height = members[i].AskHeight(width).Wanted;
            var radius = float.IsNaN(Radius) ? (MathF.Min(inside.Width, inside.Height) - MathF.Max(width, height)) / 2 : Radius;
            var (sin, cos) = MathF.SinCos(AngleOf(i, members.Count) * MathF.PI / 180);
            var (x, y) = (inside.MidX + cos * radius - width / 2, inside.MidY - sin * radius - height / 2);
            Place(members[i], SKRect.Create(MathF.Round(x), MathF.Round(y), width, height));
        }
    }
}
