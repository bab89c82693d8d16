/*
 * Asks members for their width first, then for the height they need in the width left inside the
 * padding. Arranging gives each placed member the same Inside rectangle, whatever size it asked
 * for.
 */
namespace Halvorn.Engine.Canvas;

/// <summary>Its members lie on one another, each as large as the stack.</summary>
public class Stack : Group
{
    protected override Extent MeasureWidth()
    {
        var widest = Extent.None;
        foreach (var member in Placed) widest = widest.Or(member.AskWidth());
        return widest.Plus(Padding.Across);
    }

    protected override Extent MeasureHeight(float width)
    {
        var highest = Extent.None;
        foreach (var member in Placed) highest = highest.Or(member.AskHeight(width - Padding.Across));
        return highest.Plus(Padding.Down);
    }

    protected override void ArrangeMembers()
    {
        foreach (var member in Placed) Place(member, Inside);
    }
}
