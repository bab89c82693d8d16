using System.Collections;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Marvet.Caching.Serializers;

/// <summary>Writes lists, sets and dictionaries without naming their class: they are read back as whatever their place declares.</summary>
internal sealed class PlainCollectionConverter(KnownTypes known) : JsonConverter
{
    public override bool CanRead => false;

    public override bool CanConvert(Type objectType) => objectType != typeof(byte[]) && ItemType(objectType) is not null;

    public override void WriteJson(JsonWriter writer, object? value, JsonSerializer serializer)
    {
        var itemType = ItemType(value!.GetType());
        if (value is IDictionary table)
        {
            writer.WriteStartObject();
            foreach (DictionaryEntry entry in table)
            {
                writer.WritePropertyName(NameOf(entry.Key));
                Write(entry.Value);
            }
            writer.WriteEndObject();
            return;
        }
        writer.WriteStartArray();
        foreach (var item in (IEnumerable)value) Write(item);
        writer.WriteEndArray();

        // The place may declare a base of what the collection holds, so an item that may be named always is.
        void Write(object? item) => serializer.Serialize(writer, item, known.Has(item?.GetType()) ? typeof(object) : itemType);
    }

    public override object ReadJson(JsonReader reader, Type objectType, object? existingValue, JsonSerializer serializer) =>
        throw new NotSupportedException();

    /// <summary>Of a dictionary, that of its values.</summary>
    private static Type? ItemType(Type collection) => (typeof(IDictionary).IsAssignableFrom(collection)
        ? collection.GetInterface(typeof(IReadOnlyDictionary<,>).Name)
        : collection.GetInterface(typeof(IReadOnlyList<>).Name) ?? collection.GetInterface(typeof(IReadOnlySet<>).Name))
        ?.GenericTypeArguments[^1];

    /// <summary>The library is asked how it spells a number or a date as a key, since it has to read that again.</summary>
    private static string NameOf(object key)
    {
        if (key is string name) return name;
        var sample = (IDictionary)Activator.CreateInstance(typeof(Dictionary<,>).MakeGenericType(key.GetType(), typeof(int)))!;
        sample[key] = 0;
        return JObject.FromObject(sample).Properties().Single().Name;
    }
}
