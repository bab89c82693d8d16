using Halvorn.Engine.Logging;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Integrations.CrossPromotion;

/// <summary>Reads the lists of the publisher's servers. An entry that makes no sense costs only itself.</summary>
internal static class WebList
{
    /// <summary>The most that an answer may hold, in bytes.</summary>
    public const int LongestAnswer = 4 * 1024 * 1024;

    /// <summary>A member that is null counts as one that isn't there.</summary>
    private static readonly JsonSerializer Reader = JsonSerializer.Create(new() { NullValueHandling = NullValueHandling.Ignore });

    /// <param name="text">An array, or an object that has it as its member "Data".</param>
    /// <exception cref="JsonException">It is no list at all.</exception>
    public static List<T> Read<T>(string text) where T : class
    {
        var read = JToken.Parse(text);
        var entries = (read is JObject whole ? whole["Data"] : read) as JArray ?? throw new JsonException("There is no list in it.");
        return [.. entries.Select(Entry<T>).OfType<T>()];
    }

    private static T? Entry<T>(JToken entry) where T : class
    {
        try { return entry.ToObject<T>(Reader); }
        catch (Exception error) when (error is JsonException or FormatException or OverflowException or ArgumentException)
        {
            Log.Warning($"An entry of a list can't be read and is left out: {error.Message}");
            return null;
        }
    }
}
