/*
 * Writes the object by hand, so its keys stay fixed even if the C# properties are renamed. It only
 * writes: as CanRead is false, Json.NET doesn't call ReadJson here.
 */
using Halvorn.Core.WebServices;
using Newtonsoft.Json;

namespace Halvorn.Fennic.App.Json;

/// <summary>Writes what is posted to the server for one call.</summary>
public sealed class WebMessagePostDataConverter : JsonConverter<WebMessagePostData>
{
    public override bool CanRead => false;

    public override void WriteJson(JsonWriter writer, WebMessagePostData? value, JsonSerializer serializer)
    {
        writer.WriteStartObject();
        writer.WritePropertyName("source");
        writer.WriteValue(value!.Source);
        writer.WritePropertyName("method");
        writer.WriteValue(value.Method);
        writer.WritePropertyName("params");
        // Handed to the serializer, unlike the simple values around it, so that its converters and
        // naming rules also apply to whatever the parameters hold.
        serializer.Serialize(writer, value.Params);
        writer.WritePropertyName("id");
        writer.WriteValue(value.Id);
        writer.WritePropertyName("resend");
        writer.WriteValue(value.Resend);
        writer.WriteEndObject();
    }

    public override WebMessagePostData ReadJson(
        JsonReader reader, Type objectType, WebMessagePostData? existingValue, bool hasExistingValue, JsonSerializer serializer) =>
        throw new NotSupportedException();
}
