namespace Halvorn.Fennic.Progress.Conditions;

/// <summary>A condition is fulfilled, and wasn't before.</summary>
public delegate void ConditionFulfilled(ICondition sender);
