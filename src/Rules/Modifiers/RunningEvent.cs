namespace Halvorn.Fennic.Rules.Modifiers;

/// <summary>The player takes part in an event that has begun and not ended.</summary>
public sealed record RunningEvent(string Id) : Modifier;
