namespace JsonWorkaround;

/// <summary>Encodes and decodes values whose kind is known beforehand.</summary>
public static class Json
{
    public static string Encode(JsonObject value) => Quern.Json.Serialize(value);
    public static string Encode(JsonArray value) => Quern.Json.Serialize(value);
    public static string Encode(string value) => Quern.Json.Serialize(value);
    public static string Encode(bool value) => Quern.Json.Serialize(value);
    public static string Encode(double value) => Quern.Json.Serialize(value);

    /// <summary>Null unless the text is an object or an array.</summary>
    public static IJsonResult? Decode(string? text) => Quern.Json.Deserialize(text) as IJsonResult;

    /// <summary>Null unless the text is a quoted one.</summary>
    public static string? DecodeString(string? text) => Quern.Json.Deserialize(text) as string;

    /// <summary>Fails for anything but a number.</summary>
    public static double DecodeDouble(string? text) => Quern.Json.Deserialize(text) switch
    {
        long whole => whole,
        var value => (double)value!,
    };

    /// <summary>Fails for anything but a truth.</summary>
    public static bool DecodeBool(string? text) => (bool)Quern.Json.Deserialize(text)!;
}
