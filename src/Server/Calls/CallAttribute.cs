namespace Halvorn.Fennic.Server.Calls;

/// <summary>Answers a call of a server service. The method's name is the call's, unless told otherwise.</summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class CallAttribute(string service, string? name = null) : Attribute
{
    public string Service => service;
    public string? Name => name;
}
