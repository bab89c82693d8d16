using System.Text;
using Marvet.Services.Validation;
using Newtonsoft.Json;

namespace Marvet.Caching.Serializers;

/// <summary>Keeps values as JSON. Where an object isn't of the class that its place declares, "$type" says which one it is.</summary>
public sealed class ObjectJsonSerializer<T> : ISerializer<T>
{
    private const int BufferSize = 2048;

    private readonly JsonSerializer serializer;

    /// <param name="known">The classes that may be named.</param>
    public ObjectJsonSerializer(KnownTypes? known = null) : this(new JsonSerializerSettings
    {
        TypeNameHandling = TypeNameHandling.Auto,
        SerializationBinder = known ?? KnownTypes.Own,
        Converters = [new ReadOnlySetConverter(), new PlainCollectionConverter(known ?? KnownTypes.Own)],
    }) { }

    public ObjectJsonSerializer(JsonSerializerSettings settings) : this(JsonSerializer.Create(settings)) { }

    public ObjectJsonSerializer(JsonSerializer serializer)
    {
        Guard.That(serializer, nameof(serializer)).NotNull();
        this.serializer = serializer;
    }

    public void Serialize(Stream source, T value)
    {
        using var writer = new StreamWriter(source, new UTF8Encoding(encoderShouldEmitUTF8Identifier: false), BufferSize, leaveOpen: true);
        serializer.Serialize(writer, value, typeof(T));
    }

    public T Deserialize(Stream source)
    {
        using var reader = new JsonTextReader(new StreamReader(source));
        return serializer.Deserialize<T>(reader)!;
    }
}
