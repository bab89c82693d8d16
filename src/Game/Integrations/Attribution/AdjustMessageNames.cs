using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Halvorn.Fennic.Integrations.Attribution;

/// <summary>Names the kinds of event in what is stored. Nothing else is ever made of a stored name.</summary>
internal sealed class AdjustMessageNames : ISerializationBinder
{
    private static readonly Type[] Known = [typeof(AdjustLevelMessage), typeof(AdjustPurchaseMessage), typeof(AdjustTutorialCompletedMessage)];

    public Type BindToType(string? assemblyName, string typeName) =>
        Array.Find(Known, type => type.Name == typeName) ?? throw new JsonSerializationException($"\"{typeName}\" is no event.");

    public void BindToName(Type serializedType, out string? assemblyName, out string? typeName) =>
        (assemblyName, typeName) = (null, serializedType.Name);
}
