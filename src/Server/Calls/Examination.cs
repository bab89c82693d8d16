using System.Reflection;
using System.Runtime.InteropServices;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization.Metadata;
using Halvorn.Fennic.Server.Json;

namespace Halvorn.Fennic.Server.Calls;

/// <summary>
/// Holds what a client has sent against the type that it is to become, down to the last element, and refuses what no game would send: a
/// missing key, a null, a name that its enumeration lacks, a negative or huge number, a text or free JSON without end. [Range] and
/// [MaxLength] on a parameter set other limits, also for the elements of a list.
/// </summary>
internal static class Examination
{
    /// <summary>The last second that a date can have; no amount comes near it.</summary>
    private const double Largest = 253_402_300_799;

    private const int LongestBytes = 1 << 16;

    /// <summary>Free JSON is sent back within answers, which can't be of any depth either.</summary>
    private const int Deepest = 16;

    /// <param name="limits">The parameter that takes the value.</param>
    public static object? Read(JsonElement value, Type type, string key, ICustomAttributeProvider? limits = null) =>
        IsReadable(value) && Fits(value, type, limits) ? ReadAs(Wire.Options, value, type, key) : throw Misfit(key);

    public static object? ReadUnexamined(JsonElement value, Type type, string key) => ReadAs(Wire.Lenient, value, type, key);

    public static Refusal Missing(string key) => new($"\"{key}\" is missing.");

    /// <summary>Whether it is not too deep, and all its texts can be read: JSON can spell half a character.</summary>
    public static bool IsReadable(JsonElement value)
    {
        var reader = new Utf8JsonReader(JsonMarshal.GetRawUtf8Value(value), new JsonReaderOptions { MaxDepth = Deepest });
        try
        {
            while (reader.Read())
                if (reader.TokenType is JsonTokenType.String or JsonTokenType.PropertyName) reader.GetString();
            return true;
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException) { return false; }
    }

    private static object? ReadAs(JsonSerializerOptions form, JsonElement value, Type type, string key)
    {
        try { return value.Deserialize(type, form); }
        catch (Exception error) when (error is JsonException or ArgumentException or InvalidOperationException or NotSupportedException
            or KeyNotFoundException or OverflowException)
        {
            throw Misfit(key);
        }
    }

    private static bool Fits(JsonElement value, Type type, ICustomAttributeProvider? limits)
    {
        if (type == typeof(JsonElement) || type == typeof(object) || type.IsAssignableTo(typeof(JsonNode))) return IsShort(value, limits);
        if (value.ValueKind == JsonValueKind.Null) return Nullable.GetUnderlyingType(type) is not null;
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(bool)) return value.GetRawText() is "true" or "false" or "0" or "1" or "\"0\"" or "\"1\"";
        if (type.IsEnum) return value.ValueKind is JsonValueKind.String or JsonValueKind.Number && IsMember(type, value.ToString());

        var info = Wire.Options.GetTypeInfo(type);
        return (info.Kind, value.ValueKind) switch
        {
            (JsonTypeInfoKind.Object, JsonValueKind.Object) => MembersFit(value, info),
            (JsonTypeInfoKind.Enumerable, JsonValueKind.Array) =>
                value.EnumerateArray().All(element => Fits(element, info.ElementType!, limits)),
            (JsonTypeInfoKind.Dictionary, JsonValueKind.Object) => value.EnumerateObject().All(entry =>
                (info.KeyType!.IsEnum ? IsMember(info.KeyType, entry.Name) : entry.Name.Length <= LongestBytes)
                && Fits(entry.Value, info.ElementType!, limits)),
            (JsonTypeInfoKind.None, JsonValueKind.Number) when type != typeof(string) =>
                value.TryGetDouble(out var number) && IsInRange(number, limits),
            (JsonTypeInfoKind.None, _) when type == typeof(string) => value.ValueKind == JsonValueKind.String && IsShort(value, limits),
            // What has a converter of its own is judged by that.
            (JsonTypeInfoKind.None, _) => !type.IsPrimitive && IsShort(value, limits),
            _ => false,
        };
    }

    /// <summary>Members are needed as parameters are: those of a record's constructor that have no default and can't be null.</summary>
    private static bool MembersFit(JsonElement value, JsonTypeInfo info)
    {
        foreach (var member in info.Properties)
        {
            var needed = member.AssociatedParameter is { HasDefaultValue: false, IsNullable: false };
            var limits = member.AssociatedParameter?.AttributeProvider ?? member.AttributeProvider;
            foreach (var sent in value.EnumerateObject().Where(sent => sent.Name.Equals(member.Name, StringComparison.OrdinalIgnoreCase)))
            {
                var leftOut = sent.Value.ValueKind == JsonValueKind.Null && member.IsSetNullable;
                var type = member.CustomConverter is null ? member.PropertyType : typeof(JsonElement);
                if (!leftOut && !Fits(sent.Value, type, limits)) throw Misfit(member.Name);
                needed = false;
            }
            if (needed) throw Missing(member.Name);
        }
        return true;
    }

    private static Refusal Misfit(string key) => new($"\"{key}\" does not fit.");

    private static bool IsMember(Type enumeration, string name) =>
        Enum.TryParse(enumeration, name, ignoreCase: true, out var member) && Enum.IsDefined(enumeration, member);

    private static bool IsInRange(double number, ICustomAttributeProvider? limits) => Find<RangeAttribute>(limits) is { } range
        ? number >= Convert.ToDouble(range.Minimum) && number <= Convert.ToDouble(range.Maximum)
        : number is >= 0 and <= Largest;

    private static bool IsShort(JsonElement value, ICustomAttributeProvider? limits) => Find<MaxLengthAttribute>(limits) is { } most
        ? value.ToString().Length <= most.Length
        : JsonMarshal.GetRawUtf8Value(value).Length <= LongestBytes;

    private static T? Find<T>(ICustomAttributeProvider? limits) where T : Attribute =>
        limits?.GetCustomAttributes(typeof(T), inherit: false) is [T found] ? found : null;
}
