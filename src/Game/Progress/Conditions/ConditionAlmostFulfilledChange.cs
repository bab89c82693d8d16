namespace Halvorn.Fennic.Progress.Conditions;

/// <summary>A condition has become almost fulfilled (1) or is that no longer (-1).</summary>
public delegate void ConditionAlmostFulfilledChange(int change);
