using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Halvorn.Fennic.App.Timing;

/// <summary>Reads dates as Unix seconds, be they a number or a text, and writes them as a number.</summary>
public sealed class DateTimeFromUnixConverter : DateTimeConverterBase
{
    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        if (value is DateTime date) writer.WriteValue(DateUtils.ToUnixTime(date));
        else writer.WriteNull();
    }

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer) =>
        UnixSeconds.Read(reader) is { } seconds ? DateUtils.FromUnixTime(seconds)
        : objectType == typeof(DateTime) ? default(DateTime)
        : null;
}
