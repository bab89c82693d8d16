/*
 * Turns a JSON object into a table of texts and anything else into an empty table, so callers
 * needn't tell the two apart.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.App.Texts;

/// <summary>Reads texts by their keys. Some servers write an empty table as an empty list.</summary>
public sealed class AnnoyingIosHashtableConverter : JsonConverter<AnnoyingIosHashtable>
{
    public override bool CanWrite => false;

    public override AnnoyingIosHashtable ReadJson(
        JsonReader reader, Type objectType, AnnoyingIosHashtable? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        var table = new AnnoyingIosHashtable();
        // Load consumes the whole value whatever its kind, so the reader stands at its end even
        // when a list is dropped.
        if (JToken.Load(reader) is not JObject texts) return table;
        foreach (var (key, text) in texts) table[key] = $"{text}";
        return table;
    }

    public override void WriteJson(JsonWriter writer, AnnoyingIosHashtable? value, JsonSerializer serializer) =>
        throw new NotSupportedException();
}
