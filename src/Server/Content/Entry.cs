using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;

namespace Halvorn.Fennic.Server.Content;

/// <summary>
/// A reward, condition or effect as the tables write it, "GrantXpAction amount=30", and as the client reads it,
/// {"type": "GrantXpAction", "amount": 30}.
/// </summary>
[JsonConverter(typeof(Converter))]
internal sealed record Entry(string Type, JsonElement Values)
{
    public static Entry Parse(string text, IFormatProvider? provider = null)
    {
        var words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var values = new JsonObject { ["type"] = words[0] };
        foreach (var pair in words.Skip(1).Select(word => word.Split('=', 2))) values[pair[0]] = Value(pair[1]);
        return new Entry(words[0], JsonSerializer.SerializeToElement(values));
    }

    public string? Text(string key) => Values.TryGetProperty(key, out var value) ? value.ToString() : null;
    public double Number(string key, double otherwise = 0) => Values.TryGetProperty(key, out var value) ? value.GetDouble() : otherwise;

    private static JsonNode Value(string text) =>
        bool.TryParse(text, out var flag) ? flag
        : long.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var whole) ? whole
        : double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number
        : text;

    private sealed class Converter : JsonConverter<Entry>
    {
        public override Entry Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            var values = JsonElement.ParseValue(ref reader);
            return new Entry(values.GetProperty("type").GetString() ?? "", values);
        }

        public override void Write(Utf8JsonWriter writer, Entry value, JsonSerializerOptions options) => value.Values.WriteTo(writer);
    }
}
