namespace Halvorn.Fennic.Server.Calls;

/// <summary>Makes a template set, or one member of it. It is asked once, when the server starts.</summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class TemplatesAttribute(string service, string? name = null) : Attribute
{
    public string Service => service;
    public string? Name => name;

    /// <summary>The key under which the method's value stands when several features share the set.</summary>
    public string? Member { get; init; }
}
