namespace JsonWorkaround;

/// <summary>An object or an array that was read.</summary>
public interface IJsonResult
{
    /// <summary>Null for an array.</summary>
    JsonObject? ToObject();

    /// <summary>Null for an object.</summary>
    JsonArray? ToArray();
}
