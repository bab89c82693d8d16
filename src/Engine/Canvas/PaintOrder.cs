using SkiaSharp;

namespace Halvorn.Engine.Canvas;

/// <summary>
/// The order in which the elements of a picture are drawn. Those that stand side by side take turns: first come all their plates, then all
/// their captions. Graphics drivers draw what is alike at once, and each change costs them time and memory.
/// </summary>
internal sealed class PaintOrder
{
    private readonly List<Step> steps = [], turns = [];

    /// <summary>Where the steps of each member end, behind the place where those of the first one begin.</summary>
    private readonly List<int> ends = [];

    /// <param name="Whole">It is drawn with all below it, as it moves, clips or is see-through.</param>
    public readonly record struct Step(Element Element, SKMatrix Matrix, bool Whole);

    /// <summary>A picture inside another adds its steps behind, and takes them away again.</summary>
    public int Count => steps.Count;

    public Step this[int step] => steps[step];

    public void Add(Step step) => steps.Add(step);

    public void CutTo(int count) => steps.RemoveRange(count, steps.Count - count);

    /// <summary>The next steps are those of members that stand side by side.</summary>
    /// <returns>What <see cref="EndTurns"/> asks for.</returns>
    public int BeginTurns()
    {
        ends.Add(steps.Count);
        return ends.Count;
    }

    public void EndMember() => ends.Add(steps.Count);

    public void EndTurns(int begun)
    {
        var first = ends[begun - 1];
        for (var turn = 0; turns.Count < steps.Count - first; turn++)
            for (var member = begun; member < ends.Count; member++)
                if (ends[member - 1] + turn is var step && step < ends[member]) turns.Add(steps[step]);
        CutTo(first);
        steps.AddRange(turns);
        turns.Clear();
        ends.RemoveRange(begun - 1, ends.Count - begun + 1);
    }
}
