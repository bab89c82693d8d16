using Marvet.Collections;

namespace Marvet.Core.Extensions;

/// <summary>Removals from dictionaries.</summary>
public static class DictionaryExtensions
{
    /// <summary>Enumerates the pairs that the filter selects and takes them out of the dictionary.</summary>
    public static DictionaryDrain<TKey, TValue> Drain<TKey, TValue>(
        this IDictionary<TKey, TValue> dictionary, Predicate<KeyValuePair<TKey, TValue>> drainFilter) => new(dictionary, drainFilter);
}
