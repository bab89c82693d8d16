using Newtonsoft.Json;

namespace Marvet.Caching.Serializers;

/// <summary>Fills a place that declares a read-only set, for which the JSON library knows no class.</summary>
internal sealed class ReadOnlySetConverter : JsonConverter
{
    public override bool CanWrite => false;

    public override bool CanConvert(Type objectType) =>
        objectType.IsGenericType && objectType.GetGenericTypeDefinition() == typeof(IReadOnlySet<>);

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer) =>
        serializer.Deserialize(reader, typeof(HashSet<>).MakeGenericType(objectType.GenericTypeArguments));

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => throw new NotSupportedException();
}
