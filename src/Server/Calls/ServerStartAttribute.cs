namespace Halvorn.Fennic.Server.Calls;

/// <summary>Runs each time the server starts, before it answers.</summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class ServerStartAttribute : Attribute;
