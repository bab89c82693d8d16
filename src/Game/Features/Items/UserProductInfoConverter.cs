/*
 * Turns a JSON object into the info class that its "type" names. A missing or unknown type gives a
 * wrapper around the raw object, whose Matches compares the whole content. Writing is left to the
 * serializer, as CanWrite is false.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Features.Items;

/// <summary>Reads infos of each kind, which name their class. What this version doesn't know, it keeps as it is.</summary>
public sealed class UserProductInfoConverter : JsonConverter<IUserProductInfo>
{
    /// <summary>
    /// The key is the bare class name without its namespace, so two info classes may not share one.
    /// </summary>
    private static readonly Dictionary<string, Type> Kinds = typeof(IUserProductInfo).Assembly.GetTypes()
        .Where(static type => type.IsClass && type.IsAssignableTo(typeof(IUserProductInfo))).ToDictionary(static type => type.Name);

    public override bool CanWrite => false;

    public override IUserProductInfo? ReadJson(
        JsonReader reader, Type objectType, IUserProductInfo? existingValue, bool hasExistingValue, JsonSerializer serializer)
    {
        if (reader.TokenType == JsonToken.Null) return null;
        var info = JObject.Load(reader);
        if (!Kinds.TryGetValue((string?)info["type"] ?? "", out var kind)) return new OtherUserProductInfo(info);
        // The class needs a public constructor without parameters. It is filled from the loaded
        // tree, as the reader has already passed the object.
        var read = (IUserProductInfo)Activator.CreateInstance(kind)!;
        serializer.Populate(info.CreateReader(), read);
        return read;
    }

    public override void WriteJson(JsonWriter writer, IUserProductInfo? value, JsonSerializer serializer) =>
        throw new NotSupportedException();

    private sealed record OtherUserProductInfo(JObject Info) : IUserProductInfo
    {
        public bool Matches(IUserProductInfo other) => other is OtherUserProductInfo unknown && JToken.DeepEquals(Info, unknown.Info);
    }
}
