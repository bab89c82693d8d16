/*
 * Turns a JSON object of base64 texts into byte arrays keyed by terrain id. A null object stays
 * null, and an entry whose text isn't base64 is logged and skipped.
 */
using Halvorn.Engine.Logging;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Park.Loading;

/// <summary>Reads what terrains a park is painted with. One that is damaged is left out.</summary>
public sealed class TerrainConverter : JsonConverter<Dictionary<string, byte[]>>
{
    /// <summary>
    /// With this false the serializer writes the dictionary in its own way and doesn't come to
    /// WriteJson, which would throw.
    /// </summary>
    public override bool CanWrite => false;

    public override Dictionary<string, byte[]>? ReadJson(
        JsonReader reader, Type objectType, Dictionary<string, byte[]>? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        if (serializer.Deserialize<Dictionary<string, string?>>(reader) is not { } packed) return null;
        var terrain = new Dictionary<string, byte[]>();
        // The catch sits inside the loop, so a bad text costs only its own entry.
        foreach (var (id, text) in packed)
            try { terrain.Add(id, Convert.FromBase64String(text ?? "")); }
            catch (FormatException error) { Log.Warning($"The terrain {id} is left out: {error.Message}"); }
        return terrain;
    }

    public override void WriteJson(JsonWriter writer, Dictionary<string, byte[]>? value, JsonSerializer serializer) =>
        throw new NotSupportedException();
}
