namespace Halvorn.Fennic.Progress.Triggers;

/// <summary>All conditions of a trigger are fulfilled.</summary>
public delegate void TriggerConditionsFulfilled(VOTrigger trigger);
