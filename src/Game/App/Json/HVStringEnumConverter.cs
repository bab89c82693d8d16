using Newtonsoft.Json;
using Newtonsoft.Json.Converters;

namespace Halvorn.Fennic.App.Json;

/// <summary>Writes members of enumerations by their names in lower case. Reads names in any case, and numbers.</summary>
public sealed class HVStringEnumConverter : StringEnumConverter
{
    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        // Without a name, its text is its number.
        if (value?.ToString() is not { } name) writer.WriteNull();
        else if (name[0] == '-' || char.IsAsciiDigit(name[0])) writer.WriteRawValue(name);
        else writer.WriteValue(name.ToLowerInvariant());
    }
}
