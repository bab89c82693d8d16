using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Halvorn.Fennic.Server.Json;

/// <summary>
/// The one form of JSON that is sent, received and stored: snake_case keys, enumerations by name in any letter case, times as whole Unix
/// seconds, fractions always with a point, nothing for what is null.
/// </summary>
internal static class Wire
{
    public static JsonSerializerOptions Options { get; } = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower,
        PropertyNameCaseInsensitive = true,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        AllowDuplicateProperties = false,
        AllowOutOfOrderMetadataProperties = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { NameSubclasses } },
        Converters = { new JsonStringEnumConverter(new LowerCase()), new UnixTime(), new Flag(), new Fraction(), new SingleFraction() },
    };

    /// <summary>For what is only unwrapped: its keys are not read yet, so that an ill-formed one concerns only its command.</summary>
    public static JsonSerializerOptions Lenient { get; } = new(Options) { AllowDuplicateProperties = true };

    /// <summary>The key or wire name of a C# name: "cellX" is "cell_x".</summary>
    public static string Key(string name) => JsonNamingPolicy.SnakeCaseLower.ConvertName(name);

    public static byte[] Write(object? value) => JsonSerializer.SerializeToUtf8Bytes(value, value?.GetType() ?? typeof(object), Options);

    public static JsonElement Element(object? value) =>
        JsonSerializer.SerializeToElement(value, value?.GetType() ?? typeof(object), Options);

    /// <summary>The same form, in which each time that is read becomes another.</summary>
    public static JsonSerializerOptions WithTimes(Func<DateTimeOffset, DateTimeOffset> change)
    {
        var options = new JsonSerializerOptions(Options);
        options.Converters.Insert(0, new UnixTime(change));
        return options;
    }

    /// <summary>A class marked as polymorphic without a list has all its subclasses, by their names.</summary>
    private static void NameSubclasses(JsonTypeInfo info)
    {
        if (info.PolymorphismOptions is not { DerivedTypes.Count: 0 } options) return;
        foreach (var type in info.Type.Assembly.GetTypes().Where(type => type.IsSubclassOf(info.Type) && !type.IsAbstract))
            options.DerivedTypes.Add(new JsonDerivedType(type, type.Name));
    }

    private sealed class LowerCase : JsonNamingPolicy
    {
        public override string ConvertName(string name) => name.ToLowerInvariant();
    }

    private sealed class UnixTime(Func<DateTimeOffset, DateTimeOffset>? change = null) : JsonConverter<DateTimeOffset>
    {
        public override DateTimeOffset Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            var time = DateTimeOffset.FromUnixTimeSeconds((long)reader.GetDouble());
            return change?.Invoke(time) ?? time;
        }

        public override void Write(Utf8JsonWriter writer, DateTimeOffset value, JsonSerializerOptions options) =>
            writer.WriteNumberValue(value.ToUnixTimeSeconds());
    }

    /// <summary>The client takes 1 and "1" for true as well.</summary>
    private sealed class Flag : JsonConverter<bool>
    {
        public override bool Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.TokenType switch
        {
            JsonTokenType.True => true,
            JsonTokenType.Number => reader.GetDouble() == 1,
            JsonTokenType.String => reader.ValueTextEquals("1"),
            _ => false,
        };

        public override void Write(Utf8JsonWriter writer, bool value, JsonSerializerOptions options) => writer.WriteBooleanValue(value);
    }

    /// <summary>The client tells fractions from whole numbers by their point, and ignores some that lack it.</summary>
    private sealed class Fraction : JsonConverter<double>
    {
        public override double Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetDouble();

        public override void Write(Utf8JsonWriter writer, double value, JsonSerializerOptions options)
        {
            if (double.IsInteger(value) && Math.Abs(value) < 1e15) writer.WriteRawValue(FormattableString.Invariant($"{value:0.0}"));
            else writer.WriteNumberValue(value);
        }
    }

    private sealed class SingleFraction : JsonConverter<float>
    {
        public override float Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => reader.GetSingle();

        public override void Write(Utf8JsonWriter writer, float value, JsonSerializerOptions options)
        {
            if (float.IsInteger(value) && Math.Abs(value) < 1e7f) writer.WriteRawValue(FormattableString.Invariant($"{value:0.0}"));
            else writer.WriteNumberValue(value);
        }
    }
}
