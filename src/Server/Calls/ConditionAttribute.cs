namespace Halvorn.Fennic.Server.Calls;

/// <summary>
/// Counts for one kind of condition: a method LevelReached is the condition "LevelReachedCondition". Its parameters are the condition's own
/// keys in the content, and "executions": how often its trigger has been executed. It returns what the game's CalcProgress returns: a
/// number, or a flag for 1 and 0. For what only the game can know it returns null or nothing, and the game is believed.
/// <para>Target, start count and negation are none of its business: see <see cref="Features.Conditions.ConditionChecks"/>.</para>
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class ConditionAttribute : Attribute
{
    /// <summary>Only what happens after its task has begun counts, unless the content says otherwise by "calc_start_count".</summary>
    public bool SinceStart { get; set; }

    /// <summary>The game may rightly count less, so the number can't speak against the condition's opposite.</summary>
    public bool AtMost { get; set; }
}
