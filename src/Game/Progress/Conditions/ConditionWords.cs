namespace Halvorn.Fennic.Progress.Conditions;

/// <summary>How a condition is put to the player.</summary>
public static class ConditionWords
{
    /// <summary>They stand in the bar beside the caption.</summary>
    private const string NumbersAtTheEnd = "0123456789/.,: ";

    /// <summary>Its task; one that has none, as a level has not, has words with its progress.</summary>
    public static string Caption(this ICondition condition) =>
        condition.GetTaskText() is { Length: > 0 } task ? task : condition.GetProgressText().TrimEnd([.. NumbersAtTheEnd]);
}
