/*
 * Loads a JSON file into a dictionary once, at construction, and answers all lookups from memory.
 * Setting and deleting touch only the dictionary and raise a shared flag; Save writes the whole
 * dictionary back if that flag is up. Values are held boxed as string, int or float, and the
 * getters go by that type, so a key of another type gives the fallback.
 */
using System.Text.Json;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Device;

/// <summary>Small values that are kept between runs: texts, whole numbers and fractions, each by its key.</summary>
public sealed class Preferences
{
    public const string FileName = "preferences.json";

    private readonly string file;
    private readonly Dictionary<string, object> values;
    private bool changed;

    public Preferences() : this(Path.Combine(World.Current.System<Folders>().Data, FileName)) { }

    public Preferences(string file) => (this.file, values) = (file, Read(file));

    public bool Has(string key) => values.ContainsKey(key);

    public string Text(string key, string otherwise = "") => values.GetValueOrDefault(key) as string ?? otherwise;

    public int Whole(string key, int otherwise = 0) => values.GetValueOrDefault(key) is int value ? value : otherwise;

    /// <summary>
    /// A float without decimals comes back from the file as an int: 2f is written as 2. Hence both
    /// types count here.
    /// </summary>
    public float Fraction(string key, float otherwise = 0) => values.GetValueOrDefault(key) switch
    {
        float value => value,
        int value => value,
        _ => otherwise,
    };

    public void Set(string key, string value) => Put(key, value);
    public void Set(string key, int value) => Put(key, value);
    public void Set(string key, float value) => Put(key, value);

    /// <summary>
    /// The |= keeps an earlier unsaved change when the key isn't there.
    /// </summary>
    public void Delete(string key) => changed |= values.Remove(key);

    public void DeleteAll(params ReadOnlySpan<string> except)
    {
        // Removing entries during the loop is allowed: Remove doesn't invalidate a Dictionary's
        // enumerator.
        foreach (var key in values.Keys)
            if (!except.Contains(key)) Delete(key);
    }

    /// <summary>Writes what has changed. It happens by itself when the application is left or sent to the background.</summary>
    public void Save()
    {
        if (!changed) return;
        try
        {
            SafeFile.Write(file, JsonSerializer.SerializeToUtf8Bytes(values), secret: true);
            // Only reached after a successful write, so a failed one is tried again at the next
            // Save.
            changed = false;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The preferences could not be saved: {error.Message}");
        }
    }

    private void Put(string key, object value)
    {
        // Equals on boxed values compares the type too: 1 replaced by 1f counts as a change.
        if (value.Equals(values.GetValueOrDefault(key))) return;
        values[key] = value;
        changed = true;
    }

    private static Dictionary<string, object> Read(string file)
    {
        if (!File.Exists(file)) return [];
        try
        {
            var stored = JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(File.ReadAllBytes(file)) ?? throw new JsonException("It is empty.");
            return stored.ToDictionary(entry => entry.Key, entry => Value(entry.Value));
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The preferences can't be read and start afresh: {error.Message}");
            return [];
        }
    }

    /// <summary>
    /// Whole numbers beyond int, such as 3000000000, become floats. One value of another kind, such
    /// as true or null, makes Read drop all entries.
    /// </summary>
    private static object Value(JsonElement value) => value.ValueKind switch
    {
        JsonValueKind.String => value.GetString()!,
        JsonValueKind.Number when value.TryGetInt32(out var whole) => whole,
        JsonValueKind.Number => value.GetSingle(),
        _ => throw new JsonException($"{value} is no preference."),
    };
}
