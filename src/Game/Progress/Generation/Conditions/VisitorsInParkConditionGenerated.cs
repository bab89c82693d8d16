namespace Halvorn.Fennic.Progress.Generation.Conditions;

/// <summary>A generated task to draw more visitors.</summary>
[ConditionGenerator("VisitorsInParkCondition")]
public sealed class VisitorsInParkConditionGenerated : VOGeneratableCondition
{
    /// <summary>So many more than there are.</summary>
    public int MaxAmount { get; set; } = 1;
}
