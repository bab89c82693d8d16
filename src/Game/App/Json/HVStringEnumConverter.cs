using System.Collections.Concurrent;
using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Halvorn.Fennic.App.Json;

/// <summary>Writes members of enumerations by their names in lower case. Reads names in any case, and numbers.</summary>
public sealed class HVStringEnumConverter : StringEnumConverter
{
    private static readonly ConcurrentDictionary<object, string> Names = new();

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        if (value is null)
        {
            writer.WriteNull();
            return;
        }
        var name = Names.GetOrAdd(value, static member => $"{member}".ToLowerInvariant());
        // Without a name, its text is its number.
        if (name[0] == '-' || char.IsAsciiDigit(name[0])) writer.WriteRawValue(name);
        else writer.WriteValue(name);
    }
}
