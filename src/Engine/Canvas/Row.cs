using SkiaSharp;

namespace Halvorn.Engine.Canvas;

/// <summary>Its members stand side by side.</summary>
public class Row : Group
{
    /// <summary>Where they stand if they are narrower than the row.</summary>
    public Spot Content { get; set => Change(ref field, value); } = Spot.Left;

    private protected override bool Spreads => true;

    protected override Extent MeasureWidth()
    {
        var members = Placed;
        var all = Extent.None;
        foreach (var member in members) all = all.Plus(member.AskWidth());
        return all.Plus(Padding.Across + Gap * Math.Max(0, members.Count - 1));
    }

    protected override Extent MeasureHeight(float width)
    {
        var members = Placed;
        Span<float> widths = stackalloc float[members.Count];
        ShareWidth(members, width - Padding.Across, widths);
        var highest = Extent.None;
        for (var i = 0; i < members.Count; i++) highest = highest.Or(members[i].AskHeight(widths[i]));
        return highest.Plus(Padding.Down);
    }

    protected override void ArrangeMembers()
    {
        var members = Placed;
        var inside = Inside;
        Span<float> widths = stackalloc float[members.Count];
        ShareWidth(members, inside.Width, widths);
        var x = inside.Left + Line.Start(widths, inside.Width, Gap, ShareOf(Content).X);
        for (var i = 0; i < members.Count; i++)
        {
            // Edges on whole units stay crisp. All halves go the same way, or words would lose the last unit that they need.
            Place(members[i], new SKRect(MathF.Floor(x + 0.5f), inside.Top, MathF.Floor(x + widths[i] + 0.5f), inside.Bottom));
            x += widths[i] + Gap;
        }
    }

    private void ShareWidth(List<Element> members, float width, Span<float> widths)
    {
        Span<Extent> wishes = stackalloc Extent[members.Count];
        for (var i = 0; i < members.Count; i++) wishes[i] = members[i].AskWidth();
        Line.Share(members, wishes, width, Gap, widths);
    }
}
