/*
 * Reads a JSON array entry by entry into a ListWithGaps. Null entries raise its Gaps count, while
 * entries that throw one of the caught exceptions are logged and dropped without being counted;
 * other exceptions end the reading.
 */
using Halvorn.Engine.Logging;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Park.Objects;

/// <summary>Reads a list of which some entries may be damaged or of a kind that this version doesn't know. Those are left out.</summary>
public sealed class ForgivingListConverter<T> : JsonConverter<List<T>>
{
    public override bool CanWrite => false;

    public override List<T>? ReadJson(
        JsonReader reader, Type objectType, List<T>? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null) return existingValue;
        var list = new ListWithGaps<T>();
        var depth = reader.Depth + 1;
        while (reader.Read() && reader.TokenType != JsonToken.EndArray)
            try
            {
                if (serializer.Deserialize<T>(reader) is { } entry) list.Add(entry);
                else list.Gaps++;
            }
            catch (Exception error)
                when (error is JsonException or InvalidCastException or FormatException or OverflowException or ArgumentException)
            {
                Log.Warning($"A {typeof(T).Name} is left out: {error.Message}");
                // A failure can leave the reader deep inside the entry. With the array at depth 0,
                // the entry is at 1 and its properties at 2, so this goes on until depth 1, and
                // the outer Read then meets the next entry or the end.
                do reader.Skip();
                while (reader.Depth > depth && reader.Read());
            }
        return list;
    }

    public override void WriteJson(JsonWriter writer, List<T>? value, JsonSerializer serializer) => throw new NotSupportedException();
}
