/*
 * Writes an id as a plain JSON string or null and reads it back from several forms. ReadJson
 * chooses by the first token: objects go to ReadObject, which hands the value of a recognised key
 * to Read, and bare values go to Read directly.
 */
using System.Globalization;
using Newtonsoft.Json;

namespace Halvorn.Fennic.App.Ids;

/// <summary>Writes ids as texts. Reads them also as numbers and as objects such as {"$oid": "..."}.</summary>
public sealed class MongoIdConverter : JsonConverter<MongoId>
{
    public override void WriteJson(JsonWriter writer, MongoId? value, JsonSerializer serializer) => writer.WriteValue(value?.Value);

    public override MongoId? ReadJson(
        JsonReader reader, Type objectType, MongoId? existingValue, bool hasExistingValue, JsonSerializer serializer) =>
        reader.TokenType == JsonToken.StartObject ? ReadObject(reader) : Read(reader);

    private static MongoId? ReadObject(JsonReader reader)
    {
        MongoId? id = null;
        while (reader.Read() && reader.TokenType == JsonToken.PropertyName)
        {
            var named = reader.Value is "$oid" or "$id" or "oid";
            reader.Read();
            // A null or nested value under a recognised key doesn't erase an id found earlier.
            if (named) id = Read(reader) ?? id;
            reader.Skip();
        }
        return id;
    }

    private static MongoId? Read(JsonReader reader) => reader.TokenType is JsonToken.String or JsonToken.Integer
        ? new MongoId(Convert.ToString(reader.Value, CultureInfo.InvariantCulture))
        : null;
}
