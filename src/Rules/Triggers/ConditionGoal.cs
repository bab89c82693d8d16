namespace Halvorn.Fennic.Rules.Triggers;

/// <summary>When a condition has counted enough.</summary>
public static class ConditionGoal
{
    /// <param name="count">All there is, the start count included.</param>
    /// <param name="target">0 stands for 1.</param>
    /// <param name="startCount">What there was when the condition began.</param>
    /// <param name="negated">It is met as long as the target isn't reached.</param>
    public static bool IsMet(long count, long target, long startCount, bool negated) =>
        count >= (target == 0 ? 1 : target) + startCount != negated;
}
