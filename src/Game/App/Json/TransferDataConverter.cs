using Newtonsoft.Json;

namespace Halvorn.Fennic.App.Json;

/// <summary>
/// Writes what commands tell the server, as any other dictionary is written but without garbage: those that wait are stored anew in each
/// frame in which one more was carried out.
/// </summary>
public sealed class TransferDataConverter : JsonConverter<Dictionary<string, object?>>
{
    public override bool CanRead => false;

    public override void WriteJson(JsonWriter writer, Dictionary<string, object?>? value, JsonSerializer serializer)
    {
        writer.WriteStartObject();
        foreach (var (name, content) in value!)
        {
            writer.WritePropertyName(name);
            serializer.Serialize(writer, content);
        }
        writer.WriteEndObject();
    }

    public override Dictionary<string, object?> ReadJson(
        JsonReader reader, Type objectType, Dictionary<string, object?>? existingValue, bool hasExistingValue, JsonSerializer serializer) =>
        throw new NotSupportedException();
}
