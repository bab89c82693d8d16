using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.App.Json;

/// <summary>Reads objects whose class depends on what they hold.</summary>
public abstract class JsonCreationConverter<T> : JsonConverter where T : class
{
    public override bool CanWrite => false;

    public override bool CanConvert(Type objectType) => objectType.IsAssignableTo(typeof(T));

    public override object? ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer)
    {
        if (reader.TokenType != JsonToken.StartObject)
        {
            reader.Skip();
            return null;
        }
        var tree = TreeOf(reader);
        if (Create(objectType, tree) is not { } target) return null;
        using var content = tree.CreateReader();
        serializer.Populate(content, target);
        return target;
    }

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer) => throw new NotImplementedException();

    /// <summary>What stands within another such object has been read with that.</summary>
    private static JObject TreeOf(JsonReader reader)
    {
        if (reader is not JTokenReader { CurrentToken: JObject whole }) return JObject.Load(reader);
        reader.Skip();
        return whole;
    }

    /// <summary>A new, empty object of the class that fits, if there is one. Its members are filled afterwards.</summary>
    protected abstract T? Create(Type objectType, JObject jObject);
}
