namespace Halvorn.Core.Service;

/// <summary>Tells the reader that a property holds a service. The container fills properties whether they are marked or not.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class ServiceDependency(string? serviceName = null) : Attribute
{
    public string? ServiceName => serviceName;
}
