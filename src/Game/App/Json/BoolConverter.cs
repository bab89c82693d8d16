/*
 * Writes plain JSON booleans but reads by token type: numbers and strings are turned into text and
 * compared with "1", so 2, "true" and null all become false without an exception.
 */
using System.Globalization;
using Newtonsoft.Json;

namespace Halvorn.Fennic.App.Json;

/// <summary>Takes true, 1 and "1" for true and anything else for false.</summary>
public sealed class BoolConverter : JsonConverter<bool>
{
    public override void WriteJson(JsonWriter writer, bool value, JsonSerializer serializer) => writer.WriteValue(value);

    public override bool ReadJson(
        JsonReader reader, Type objectType, bool existingValue, bool hasExistingValue, JsonSerializer serializer) =>
        reader.TokenType switch
        {
            JsonToken.Boolean => (bool)reader.Value!,
            JsonToken.Integer or JsonToken.String => Convert.ToString(reader.Value, CultureInfo.InvariantCulture) == "1",
            _ => false,
        };
}
