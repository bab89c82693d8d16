using System.Collections;
using Newtonsoft.Json;

namespace Marvet.Caching.Serializers;

/// <summary>Writes lists and arrays without naming their class: they are read back as whatever their place declares.</summary>
internal sealed class PlainListConverter(KnownTypes known) : JsonConverter
{
    public override bool CanRead => false;

    public override bool CanConvert(Type objectType) => objectType != typeof(byte[]) && ItemType(objectType) is not null;

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        var itemType = ItemType(value!.GetType());
        writer.WriteStartArray();
        // The place may declare a base of what the list holds, so an item that may be named always is.
        foreach (var item in (IEnumerable)value) serializer.Serialize(writer, item, known.Has(item?.GetType()) ? typeof(object) : itemType);
        writer.WriteEndArray();
    }

    public override object ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer) =>
        throw new NotSupportedException();

    private static Type? ItemType(Type list) => list.GetInterface(typeof(IReadOnlyList<>).Name)?.GenericTypeArguments[0];
}
