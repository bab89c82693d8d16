using Marvet.Caching.Expiration;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Marvet.Caching.Serializers;

/// <summary>The classes that a file may name. Whoever changes the file can't have any other one built.</summary>
/// <param name="others">Those that values hold in place of what they declare.</param>
public sealed class KnownTypes(params Type[] others) : ISerializationBinder
{
    private const string Package = "Marvet.Caching";

    /// <summary>Only the classes of the caches themselves.</summary>
    internal static readonly KnownTypes Own = new();

    private readonly Type[] types = [typeof(TtlCacheExpiration), .. others];

    public void BindToName(Type serializedType, out string? assemblyName, out string? typeName) =>
        (assemblyName, typeName) = (Package, Known(serializedType.FullName).FullName);

    public Type BindToType(string? assemblyName, string typeName) => Known(typeName);

    internal bool Has(Type? type) => types.Contains(type);

    private Type Known(string? name) =>
        Array.Find(types, type => type.FullName == name)
        ?? throw new JsonSerializationException($"{name} is no type that a cache may hold.");
}
