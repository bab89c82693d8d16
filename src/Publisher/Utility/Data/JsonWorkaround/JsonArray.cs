using System.Globalization;

namespace JsonWorkaround;

/// <summary>
/// Values by position. Numbers, truths and texts fall back to 0, false and the empty text where there is none of their kind.
/// </summary>
public sealed class JsonArray : List<object?>, IJsonResult
{
    public JsonArray() { }

    public JsonArray(IEnumerable<object?> items) : base(items) { }

    public int GetInt(int index) => int.TryParse(GetString(index), CultureInfo.InvariantCulture, out var number) ? number : 0;
    public double GetDouble(int index) => double.TryParse(GetString(index), CultureInfo.InvariantCulture, out var number) ? number : 0;
    public bool GetBool(int index) => GetString(index) is "True" or "true" or "1";
    public string GetString(int index) => index >= 0 && index < Count ? Quern.Json.TextOf(this[index]) ?? "" : "";

    /// <summary>The object at this place, also when it stands there as text.</summary>
    public JsonObject? GetObject(int index) => GetResult(index)?.ToObject();

    /// <inheritdoc cref="GetObject"/>
    public JsonArray? GetArray(int index) => GetResult(index)?.ToArray();

    JsonObject? IJsonResult.ToObject() => null;
    JsonArray IJsonResult.ToArray() => this;

    private IJsonResult? GetResult(int index) => this[index] as IJsonResult ?? Json.Decode(this[index] as string);
}
