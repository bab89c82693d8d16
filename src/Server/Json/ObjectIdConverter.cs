using System.Text.Json;
using System.Text.Json.Serialization;

namespace Halvorn.Fennic.Server.Json;

/// <summary>Writes an id as {"$oid": "..."}, the one form in which the client reads the ids of all stored things.</summary>
internal sealed class ObjectIdConverter : JsonConverter<string>
{
    public override string Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        if (reader.TokenType == JsonTokenType.String) return reader.GetString()!;
        return JsonElement.ParseValue(ref reader).GetProperty("$oid").GetString()!;
    }

    public override void Write(Utf8JsonWriter writer, string value, JsonSerializerOptions options)
    {
        writer.WriteStartObject();
        writer.WriteString("$oid", value);
        writer.WriteEndObject();
    }
}
