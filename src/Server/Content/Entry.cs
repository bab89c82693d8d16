/*
 * Parses the short notation of the tables into a type and a JSON object, and gives typed access to
 * the values. Parse puts the type into the object too, so the JSON form is that object alone and
 * the converter merely writes it out or takes it in whole. The readers go through Find, which
 * yields null for a missing key; a value of the wrong kind throws instead.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Halvorn.Fennic.Server.Content;

/// <summary>
/// A reward, condition or effect as the tables write it, "GrantXpAction amount=30", and as the client reads it,
/// {"type": "GrantXpAction", "amount": 30}. Plain values, "days=3 stamps=1", have no type. A key that ends in "_ids" takes a list
/// with commas.
/// </summary>
[JsonConverter(typeof(Converter))]
internal sealed record Entry(string Type, JsonElement Values)
{
    private const NumberStyles Fraction = NumberStyles.AllowLeadingSign | NumberStyles.AllowDecimalPoint;

    /// <summary>
    /// The text needs at least one word, and each word but the type needs a "=".
    /// </summary>
    public static Entry Parse(string text, IFormatProvider? provider = null)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var type = words[0].Contains('=') ? "" : words[0];
        var values = new JsonObject();
        if (type != "") values["type"] = type;
        // Only the first "=" splits, so "a=b=c" gives "a" the value "b=c". A key that comes twice
        // keeps its last value.
        foreach (var pair in words.Where(word => word != type).Select(word => word.Split('=', 2)))
            values[pair[0]] = pair[0].EndsWith("_ids", StringComparison.Ordinal) ? List(pair[1]) : Value(pair[1]);
        return new Entry(type, JsonSerializer.SerializeToElement(values));
    }

    /// <summary>
    /// An empty text gives an empty list. The blank after a semicolon is dropped by Parse.
    /// </summary>
    public static IReadOnlyList<Entry> ParseAll(string text) =>
        [.. text.Split(';', StringSplitOptions.RemoveEmptyEntries).Select(entry => Parse(entry))];

    /// <summary>
    /// A number comes back as written, but a flag as "True" or "False".
    /// </summary>
    public string? Text(string key) => Find(key)?.ToString();
    public double Number(string key, double otherwise = 0) => Find(key)?.GetDouble() ?? otherwise;
    public bool? Flag(string key) => Find(key)?.GetBoolean();

    /// <summary>
    /// Cuts the fraction off: 2.9 becomes 2.
    /// </summary>
    public int Whole(string key, int otherwise = 0) => (int)Number(key, otherwise);

    /// <summary>None if it has no such list.</summary>
    public IReadOnlyList<string>? Ids(string key) => Find(key)?.EnumerateArray().Select(id => $"{id}").ToList();

    /// <summary>The same entry with another value.</summary>
    public Entry With(string key, JsonNode? value)
    {
        // Works on a new object, so entries shared with others keep their values.
        var values = JsonObject.Create(Values)!;
        values[key] = value;
        return this with { Values = JsonSerializer.SerializeToElement(values) };
    }

    private JsonElement? Find(string key) =>
        Values.ValueKind == JsonValueKind.Object && Values.TryGetProperty(key, out var value) ? value : null;

    /// <summary>
    /// Ids stay text even if they are all digits: "12,13" becomes "12" and "13".
    /// </summary>
    private static JsonArray List(string text) => [.. text.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(id => (JsonNode)id)];

    /// <summary>
    /// The order matters. "007" stays text, since as a number it would lose its zeros, while "0"
    /// and "0.5" are numbers. "1e5" stays text, because no exponent is allowed.
    /// </summary>
    private static JsonNode Value(string text) =>
        bool.TryParse(text, out var flag) ? flag
        : text is ['0', not '.', ..] ? text
        : long.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var whole) ? whole
        : double.TryParse(text, Fraction, CultureInfo.InvariantCulture, out var number) ? number
        : text;

    private sealed class Converter : JsonConverter<Entry>
    {
        public override Entry Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            var values = JsonElement.ParseValue(ref reader);
            // A missing "type" throws, which Examination turns into a refusal; a null one counts
            // as empty.
            return new Entry(values.GetProperty("type").GetString() ?? "", values);
        }

        public override void Write(Utf8JsonWriter writer, Entry value, JsonSerializerOptions options) => value.Values.WriteTo(writer);
    }
}
