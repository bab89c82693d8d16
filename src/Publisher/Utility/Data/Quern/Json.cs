using System.Collections;
using System.Globalization;
using System.Numerics;
using JsonWorkaround;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Quern;

/// <summary>Reads JSON into plain values and writes them as compact text in ASCII.</summary>
public static class Json
{
    /// <summary>
    /// The first value of the text, which may be a <see cref="JsonObject"/>, a <see cref="JsonArray"/>, a text, a long, a double or a bool.
    /// Null for null, and for what is no JSON.
    /// </summary>
    public static object? Deserialize(string? text) => text is null ? null : Parser.Parse(text);

    public static string Serialize(object? value) => Serializer.Serialize(value);

    /// <summary>A value as text, whatever the language of the device.</summary>
    internal static string? TextOf(object? value) => Convert.ToString(value, CultureInfo.InvariantCulture);

    /// <summary>From text to values.</summary>
    public static class Parser
    {
        private const string WordBreak = "{}[],:\"";

        /// <summary>Reads one value from the beginning; what follows it is ignored.</summary>
        public static object? Parse(string text)
        {
            using var reader = new JsonTextReader(new StringReader(text)) { DateParseHandling = DateParseHandling.None };
            try { return Plain(JToken.ReadFrom(reader)); }
            catch (JsonReaderException) { return null; }
        }

        /// <summary>A number, or a word without quotes, ends before this character.</summary>
        public static bool IsWordBreak(char character) => char.IsWhiteSpace(character) || WordBreak.Contains(character);

        private static object? Plain(JToken token) => token switch
        {
            JObject fields => new JsonObject(fields.Properties().ToDictionary(field => field.Name, field => Plain(field.Value))),
            JArray items => new JsonArray(items.Select(Plain)),
            JValue { Value: BigInteger number } => (double)number,
            JValue value => value.Value,
            _ => null,
        };
    }

    /// <summary>From values to text.</summary>
    public static class Serializer
    {
        public static string Serialize(object? value)
        {
            var text = new StringWriter(CultureInfo.InvariantCulture);
            using var writer = new JsonTextWriter(text) { StringEscapeHandling = StringEscapeHandling.EscapeNonAscii };
            Write(writer, value);
            // The one character that can't be printed and that the library leaves bare.
            return text.ToString().Replace("\u007f", @"\u007f");
        }

        private static void Write(JsonTextWriter writer, object? value)
        {
            switch (value)
            {
                case null: writer.WriteNull(); break;
                case bool truth: writer.WriteValue(truth); break;
                case IList items:
                    writer.WriteStartArray();
                    foreach (var item in items) Write(writer, item);
                    writer.WriteEndArray();
                    break;
                case IDictionary fields:
                    writer.WriteStartObject();
                    foreach (DictionaryEntry field in fields)
                    {
                        writer.WritePropertyName(TextOf(field.Key)!);
                        Write(writer, field.Value);
                    }
                    writer.WriteEndObject();
                    break;
                // The library writes a whole double as "2.0".
                case float or double or sbyte or byte or short or ushort or int or uint or long or ulong:
                    writer.WriteRawValue(TextOf(value));
                    break;
                case decimal number: writer.WriteRawValue(TextOf((double)number)); break;
                default: writer.WriteValue(TextOf(value)); break;
            }
        }
    }
}
