using Newtonsoft.Json;

namespace Halvorn.Fennic.App.Json;

/// <summary>
/// Writes what commands tell the server, as any other dictionary is written but without garbage: those that wait are stored anew in each
/// frame in which one more was carried out.
/// </summary>
public sealed class TransferDataConverter<T> : JsonConverter<Dictionary<string, T>>
{
    public override bool CanRead => false;

    public override void WriteJson(JsonWriter writer, Dictionary<string, T>? value, JsonSerializer serializer)
    {
        writer.WriteStartObject();
        foreach (var (name, content) in value!)
        {
            writer.WritePropertyName(name);
            if (content is int number) writer.WriteValue(number);
            else serializer.Serialize(writer, content);
        }
        writer.WriteEndObject();
    }

    public override Dictionary<string, T> ReadJson(
        JsonReader reader, Type objectType, Dictionary<string, T>? existingValue, bool hasExistingValue, JsonSerializer serializer) =>
        throw new NotSupportedException();
}
