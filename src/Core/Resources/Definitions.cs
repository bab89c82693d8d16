/*
 * Wraps a dictionary that derived classes fill through AddDefinition, while other code can only
 * look up and list.
 */
using System.Diagnostics.CodeAnalysis;

namespace Halvorn.Core.Resources;

/// <summary>The base of a table of definitions by key.</summary>
public class Definitions<TKey, TDefinition> where TKey : notnull
{
    private readonly Dictionary<TKey, TDefinition> definitions = [];

    public bool Contains(TKey key) => definitions.ContainsKey(key);

    public bool Contains(TKey key, [MaybeNullWhen(false)] out TDefinition definition) => definitions.TryGetValue(key, out definition);

    public TDefinition GetEntry(TKey key) =>
        Contains(key, out var definition) ? definition : throw new KeyNotFoundException($"Key {key} not found");

    /// <summary>
    /// A live view, not a copy: adding a new key while enumerating it makes the enumeration throw.
    /// </summary>
    public IReadOnlyCollection<TKey> GetKeys() => definitions.Keys;

    public IReadOnlyCollection<TDefinition> GetEntries() => definitions.Values;

    /// <summary>
    /// Replaces an earlier definition of the same key, where Add would throw.
    /// </summary>
    protected void AddDefinition(TKey key, TDefinition definition) => definitions[key] = definition;
}
