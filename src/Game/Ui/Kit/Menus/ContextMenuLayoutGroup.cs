/*
 * Sets members from left to right at their wanted widths, each one step lower per place from the
 * nearer end of the row. Measured height and arrangement share the same step and depth, so they
 * must change together.
 */
using Halvorn.Engine.Canvas;
using SkiaSharp;

namespace Halvorn.Fennic.Ui.Kit.Menus;

/// <summary>Its members hang side by side over a thing like a garland, the middle ones lowest.</summary>
public class ContextMenuLayoutGroup : Group
{
    public ContextMenuLayoutGroup() => Gap = 20;

    protected override Extent MeasureWidth()
    {
        var all = 0f;
        foreach (var member in Members) all += member.AskWidth().Wanted + Gap;
        // The loop also adds a gap after the last member, which comes off here; with no members, 0
        // remains.
        return Extent.Fixed(MathF.Max(0, all - Gap) + Padding.Across);
    }

    /// <summary>
    /// The middle member lies deepest, so five members need three levels. With none, the depth is
    /// -1 and the height 0.
    /// </summary>
    protected override Extent MeasureHeight(float width) =>
        Extent.Fixed(MathF.Max(0, (DepthOf((Members.Count - 1) / 2) + 1) * Step - Gap) + Padding.Down);

    protected override void ArrangeMembers()
    {
        // Each read of Step measures all members again, so the loop uses one reading.
        var (x, step) = (Inside.Left, Step);
        for (var i = 0; i < Members.Count; i++)
        {
            var width = Members[i].AskWidth().Wanted;
            Place(Members[i], SKRect.Create(x, Inside.Top + DepthOf(i) * step, width, step - Gap));
            x += width + Gap;
        }
    }

    /// <summary>From one level to the next.</summary>
    private float Step
    {
        get
        {
            var highest = 0f;
            foreach (var member in Members) highest = MathF.Max(highest, member.AskHeight(member.AskWidth().Wanted).Wanted);
            return highest + Gap;
        }
    }

    /// <summary>
    /// Five members get 0, 1, 2, 1, 0; four get 0, 1, 1, 0.
    /// </summary>
    private int DepthOf(int member) => Math.Min(member, Members.Count - 1 - member);
}
