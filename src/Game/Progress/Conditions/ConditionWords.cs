namespace Halvorn.Fennic.Progress.Conditions;

/// <summary>How a condition is put to the player.</summary>
public static class ConditionWords
{
    /// <summary>Its task; one that has none, as a level has not, says how far it is instead.</summary>
    public static string Caption(this ICondition condition) =>
        condition.GetTaskText() is { Length: > 0 } task ? task : condition.GetProgressText();
}
