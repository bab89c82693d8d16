using System.Globalization;

namespace JsonWorkaround;

/// <summary>
/// Values by name. Numbers, truths and texts fall back to 0, false and the empty text where there is none of their kind.
/// </summary>
public sealed class JsonObject : Dictionary<string, object?>, IJsonResult
{
    public JsonObject() { }

    public JsonObject(IDictionary<string, object?> source) : base(source) { }

    /// <summary>Cuts the fraction of a number, and keeps it within the range.</summary>
    public int GetInt(string key) =>
        int.TryParse(GetString(key), CultureInfo.InvariantCulture, out var number) ? number : (int)GetDouble(key);

    public double GetDouble(string key) => double.TryParse(GetString(key), CultureInfo.InvariantCulture, out var number) ? number : 0;
    public bool GetBool(string key) => GetString(key) is "1" or "true" or "True" or "TRUE";
    public string GetString(string key) => Quern.Json.TextOf(this.GetValueOrDefault(key)) ?? "";

    /// <summary>Null where something else stands.</summary>
    public JsonObject? GetObject(string key) => this[key] as JsonObject;

    /// <inheritdoc cref="GetObject"/>
    public JsonArray? GetArray(string key) => this[key] as JsonArray;

    public bool Contains(string key) => ContainsKey(key);

    JsonObject IJsonResult.ToObject() => this;
    JsonArray? IJsonResult.ToArray() => null;
}
