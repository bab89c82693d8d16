/*
 * Turns the server's moments into EpochTime, where the type of the number picks the constructor: a
 * double means milliseconds, a long means seconds.
 */
using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.App.Timing;

/// <summary>Reads moments as Unix seconds, number or text, or as {"$numberLong": "milliseconds"}. Writes Unix seconds.</summary>
public sealed class CompletionTimeConverter : JsonConverter<EpochTime>
{
    public override void WriteJson(JsonWriter writer, EpochTime? value, JsonSerializer serializer) => writer.WriteValue(value?.ToLong());

    public override EpochTime? ReadJson(
        JsonReader reader, Type objectType, EpochTime? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.StartObject)
        {
            var text = (string?)JObject.Load(reader)["$numberLong"];
            // {"$numberLong": "1500"} becomes 1.5 seconds after the start of 1970; a missing or
            // unreadable number becomes that start itself.
            return new(double.TryParse(text, CultureInfo.InvariantCulture, out var milliseconds) ? milliseconds : 0.0);
        }
        return UnixSeconds.Read(reader) is { } seconds ? new(seconds) : null;
    }
}
