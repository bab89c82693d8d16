/*
 * Writes the TypeString of a kind, or null for none, and reads it back through Parse, which throws
 * on an unknown word; a token that isn't a string gives null.
 */
using Newtonsoft.Json;

namespace Halvorn.Fennic.Park.Objects;

/// <summary>Writes a kind as its word.</summary>
public class NamedKindConverter<T> : JsonConverter<T> where T : NamedKind<T>
{
    public override void WriteJson(JsonWriter writer, T? value, JsonSerializer serializer) => writer.WriteValue(value?.TypeString);

    public override T? ReadJson(JsonReader reader, Type objectType, T? existingValue, bool hasExistingValue, JsonSerializer serializer) =>
        reader.TokenType == JsonToken.String ? NamedKind<T>.Parse((string)reader.Value!) : null;
}
