namespace Halvorn.Engine.Canvas;

/// <summary>Deals out the length of a line to its members.</summary>
internal static class Line
{
    /// <summary>
    /// Everyone gets what he wants. What is left over goes to those who grow; what is missing is taken from those who can do with less.
    /// </summary>
    public static void Share(List<Element> members, ReadOnlySpan<Extent> wishes, float length, float gap, Span<float> lengths)
    {
        var (least, wanted, grow) = (0f, 0f, 0f);
        for (var i = 0; i < wishes.Length; i++)
        {
            least += wishes[i].Least;
            wanted += wishes[i].Wanted;
            grow += members[i].Grow;
        }
        var spare = length - gap * (wishes.Length - 1) - wanted;
        var yielding = wanted > least ? MathF.Max(spare, least - wanted) / (wanted - least) : 0;
        for (var i = 0; i < wishes.Length; i++)
        {
            lengths[i] = wishes[i].Wanted;
            if (spare > 0 && grow > 0) lengths[i] += spare * members[i].Grow / grow;
            else if (spare < 0) lengths[i] += yielding * (wishes[i].Wanted - wishes[i].Least);
        }
    }

    /// <summary>Where the first member begins when nobody takes what is left over.</summary>
    public static float Start(ReadOnlySpan<float> lengths, float length, float gap, float share)
    {
        var spare = length - gap * (lengths.Length - 1);
        foreach (var taken in lengths) spare -= taken;
        return spare > 0 ? spare * share : 0;
    }
}
