namespace Halvorn.Fennic.Server.Calls;

/// <summary>Answers only while the developer setting is on.</summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class DeveloperAttribute : Attribute;
