namespace Halvorn.Fennic.Progress.Conditions;

/// <summary>The progress of a condition has changed, and was or is short of its goal.</summary>
public delegate void ConditionProgressChange(ICondition condition);
