using System.Globalization;

namespace JsonWorkaround;

/// <summary>Values by name that are converted as asked, or refused. A missing name is an error.</summary>
public sealed class JsonTable : Dictionary<string, object?>
{
    public JsonTable? GetSubtable(string identifier) => (JsonTable?)this[identifier];
    public JsonArray? ToArray(string identifier) => (JsonArray?)this[identifier];
    public bool IsTable(string identifier) => this[identifier] is JsonTable;
    public bool IsArray(string identifier) => this[identifier] is JsonArray;

    public int ToInt(string identifier) => Convert.ToInt32(this[identifier], CultureInfo.InvariantCulture);
    public double ToDouble(string identifier) => Convert.ToDouble(this[identifier], CultureInfo.InvariantCulture);
    public bool ToBoolean(string identifier) => Convert.ToBoolean(this[identifier], CultureInfo.InvariantCulture);
    public string ToString(string identifier) => Quern.Json.TextOf(this[identifier]) ?? "";

    /// <summary>A table as a whole is no number and no truth: these three always refuse with an invalid cast.</summary>
    public int ToInt() => Convert.ToInt32(this, CultureInfo.InvariantCulture);
    public double ToDouble() => Convert.ToDouble(this, CultureInfo.InvariantCulture);
    public bool ToBoolean() => Convert.ToBoolean(this, CultureInfo.InvariantCulture);

    /// <summary>The whole table.</summary>
    public string ToJson() => Quern.Json.Serialize(this);

    /// <summary>Empty for what is neither an object, a text, a truth nor a 32-bit number.</summary>
    public string ToJson(string identifier) =>
        this[identifier] is var value and (JsonObject or string or bool or int) ? Quern.Json.Serialize(value) : "";
}
