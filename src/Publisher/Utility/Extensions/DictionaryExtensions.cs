namespace Marvet.Extensions;

/// <summary>Filling dictionaries and walking through them.</summary>
public static class DictionaryExtensions
{
    /// <summary>A later pair replaces an earlier one of the same key.</summary>
    public static IDictionary<TKey, TValue> AddRange<TKey, TValue>(
        this IDictionary<TKey, TValue> dictionary, IEnumerable<KeyValuePair<TKey, TValue>> pairs)
    {
        foreach (var (key, value) in pairs) dictionary[key] = value;
        return dictionary;
    }

    public static void ForEachValue<TKey, TValue>(this IDictionary<TKey, TValue> dictionary, Action<TValue> action)
    {
        foreach (var value in dictionary.Values) action(value);
    }
}
