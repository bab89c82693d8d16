using System.Collections;

namespace Marvet.Core.Extensions;

/// <summary>Counting, indexing and pairing of sequences.</summary>
public static class EnumerableExtensions
{
    /// <summary>
    /// The count of what is stored, without enumerating. Unlike the one of .NET it knows read-only collections and untyped ones,
    /// answers -1 for an unknown count and never asks a lazy sequence.
    /// </summary>
    public static bool TryGetNonEnumeratedCount<T>(IEnumerable<T> source, out int count)
    {
        count = Present(source) switch
        {
            ICollection<T> collection => collection.Count,
            IReadOnlyCollection<T> collection => collection.Count,
            ICollection collection => collection.Count,
            _ => -1,
        };
        return count >= 0;
    }

    /// <inheritdoc cref="TryGetNonEnumeratedCount{T}"/>
    public static bool TryGetNonEnumeratedCount(IEnumerable source, out int count)
    {
        count = Present(source) is ICollection collection ? collection.Count : -1;
        return count >= 0;
    }

    /// <summary>The first element of a key wins.</summary>
    public static Dictionary<TKey, T> ToDictionaryIgnoreDuplicate<T, TKey>(this IEnumerable<T> source, Func<T, TKey> keySelector)
        where TKey : notnull => source.ToDictionaryIgnoreDuplicate(keySelector, static element => element);

    /// <inheritdoc cref="ToDictionaryIgnoreDuplicate{T, TKey}"/>
    public static Dictionary<TKey, TValue> ToDictionaryIgnoreDuplicate<T, TKey, TValue>(
        this IEnumerable<T> source, Func<T, TKey> keySelector, Func<T, TValue> valueSelector) where TKey : notnull
    {
        var dictionary = new Dictionary<TKey, TValue>(TryGetNonEnumeratedCount(source, out var count) ? count : 0);
        foreach (var element in source)
        {
            var key = keySelector(element);
            if (!dictionary.ContainsKey(key)) dictionary.Add(key, valueSelector(element));
        }
        return dictionary;
    }

    /// <summary>Each element with the one before it.</summary>
    public static IEnumerable<(T Previous, T Current)> Pairwise<T>(this IEnumerable<T> source)
    {
        using var elements = source.GetEnumerator();
        if (!elements.MoveNext()) yield break;
        for (var previous = elements.Current; elements.MoveNext(); previous = elements.Current) yield return (previous, elements.Current);
    }

    private static TSource Present<TSource>(TSource? source) where TSource : class =>
        source ?? throw new ArgumentNullException(nameof(source), "Underlying collection must not be null");
}
