namespace Halvorn.Fennic.Server.Calls;

/// <summary>Gives a player who has just arrived what he begins with. Runs once for each account.</summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class NewPlayerAttribute : Attribute;
