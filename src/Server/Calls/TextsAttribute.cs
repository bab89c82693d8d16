namespace Halvorn.Fennic.Server.Calls;

/// <summary>Gives texts under the keys by which the client asks for them, where those are not the tables' own. Asked once.</summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class TextsAttribute : Attribute;
