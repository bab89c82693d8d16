using System.Globalization;
using Newtonsoft.Json;

namespace Halvorn.Fennic.App.Timing;

/// <summary>Times as the server writes most of them.</summary>
internal static class UnixSeconds
{
    /// <summary>Null for anything but a whole number or its digits. A list or object in their place is passed over as a whole.</summary>
    public static long? Read(JsonReader reader)
    {
        reader.Skip();
        return reader.TokenType switch
        {
            JsonToken.Integer => Convert.ToInt64(reader.Value, CultureInfo.InvariantCulture),
            JsonToken.String when long.TryParse((string)reader.Value!, CultureInfo.InvariantCulture, out var seconds) => seconds,
            _ => null,
        };
    }
}
