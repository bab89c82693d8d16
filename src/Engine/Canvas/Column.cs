/*
 * Measures and places members from top to bottom. Heights depend on widths, so both MeasureHeight
 * and ArrangeMembers ask for them through WidthOf; if the two differed, members would get other
 * heights than the column was measured for.
 */
using SkiaSharp;

namespace Halvorn.Engine.Canvas;

/// <summary>Its members stand one below the other.</summary>
public class Column : Group
{
    /// <summary>Where they stand if they are lower than the column.</summary>
    public Spot Content { get; set => Change(ref field, value); } = Spot.Top;

    private protected override bool Spreads => true;

    protected override Extent MeasureWidth()
    {
        var widest = Extent.None;
        foreach (var member in Placed) widest = widest.Or(member.AskWidth());
        return widest.Plus(Padding.Across);
    }

    protected override Extent MeasureHeight(float width)
    {
        var members = Placed;
        var all = Extent.None;
        foreach (var member in members) all = all.Plus(member.AskHeight(WidthOf(member, width - Padding.Across)));
        // Gaps lie only between members: three have two, and an empty column has none rather than
        // -1.
        return all.Plus(Padding.Down + Gap * Math.Max(0, members.Count - 1));
    }

    protected override void ArrangeMembers()
    {
        var members = Placed;
        var inside = Inside;
        Span<Extent> wishes = stackalloc Extent[members.Count];
        Span<float> heights = stackalloc float[members.Count];
        for (var i = 0; i < members.Count; i++) wishes[i] = members[i].AskHeight(WidthOf(members[i], inside.Width));
        Line.Share(members, wishes, inside.Height, Gap, heights);
        // The share is turned round because y grows downward here.
        var y = inside.Top + Line.Start(heights, inside.Height, Gap, 1 - ShareOf(Content).Y);
        for (var i = 0; i < members.Count; i++)
        {
            // Only the edges are rounded, not y, so errors don't add up: without a gap, heights of
            // 10.4 end at 10, 21 and 31.
            Place(members[i], new SKRect(inside.Left, MathF.Round(y), inside.Right, MathF.Round(y + heights[i])));
            y += heights[i] + Gap;
        }
    }

    /// <summary>
    /// An aligned member may stay narrower than the column, which can make its text or contents
    /// taller.
    /// </summary>
    private static float WidthOf(Element member, float width) => member.Align is null ? width : MathF.Min(width, member.AskWidth().Wanted);
}
