namespace Halvorn.Fennic.Server.Calls;

/// <summary>
/// Carries out a command of a batch. The method's name is the command's, unless told otherwise; its parameters are the command's keys.
/// A returned value is what the client finds in the result's data.
/// </summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
internal sealed class CommandAttribute(string? name = null) : Attribute
{
    public string? Name => name;
}
