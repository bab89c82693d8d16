namespace Halvorn.Fennic.Server.Calls;

/// <summary>
/// Says whether one kind of condition can have been fulfilled: a method LevelReached is the condition "LevelReachedCondition". Its
/// parameters are the keys of the condition in the content, and "executions": how often its trigger has been executed. For what only the
/// game can know, it returns true.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class ConditionAttribute : Attribute;
