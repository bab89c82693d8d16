using System.Diagnostics.CodeAnalysis;

namespace Halvorn.Core.Util;

/// <summary>What sequences can do besides LINQ: keep the object where it is a collection already, and draw by lot.</summary>
public static class EnumerableExtensions
{
    /// <summary>The very array, if it is one.</summary>
    [return: NotNullIfNotNull(nameof(sequence))]
    public static T[]? AsArray<T>(this IEnumerable<T>? sequence) => sequence as T[] ?? sequence?.ToArray();

    /// <summary>The very list, if it is one.</summary>
    [return: NotNullIfNotNull(nameof(sequence))]
    public static List<T>? AsList<T>(this IEnumerable<T>? sequence) => sequence as List<T> ?? sequence?.ToList();

    /// <summary>A sequence that may be walked more than once.</summary>
    public static IEnumerable<T> AsMultiEnumerable<T>(this IEnumerable<T> sequence) =>
        sequence is ICollection<T> or IReadOnlyCollection<T> ? sequence : sequence.ToArray();

    public static IEnumerable<T> Yield<T>(this T item) => [item];

    /// <summary>Another order each time. What has to be the same when a run is repeated wants a seed from the run's own dice.</summary>
    public static List<T> Randomized<T>(this IEnumerable<T> sequence) => sequence.Randomized(Random.Shared);

    /// <summary>The same order for the same seed.</summary>
    public static List<T> Randomized<T>(this IEnumerable<T> sequence, int seed) => sequence.Randomized(new Random(seed));

    /// <summary>So many elements from different places, drawn when the result is walked.</summary>
    public static IEnumerable<T> GetRandomDistinctElements<T>(this IList<T> list, int count)
    {
        if (count > list.Count) throw new ArgumentException("count > this.Count", nameof(count));
        var positions = Enumerable.Range(0, list.Count).ToArray();
        Random.Shared.Shuffle(positions);
        for (var i = 0; i < count; i++) yield return list[positions[i]];
    }

    /// <summary>All elements with the smallest key, where <c>MinBy</c> has the first one only.</summary>
    public static IEnumerable<T> ElemenentsWithMin<T, TKey>(this IEnumerable<T> sequence, Func<T, TKey> key) where TKey : IComparable<TKey>
    {
        var elements = sequence.AsMultiEnumerable();
        if (!elements.Any()) return [];
        var smallest = elements.Min(key);
        return elements.Where(element => Comparer<TKey>.Default.Compare(key(element), smallest) == 0);
    }

    // Each element draws its key once, and equal keys keep their order: a seed gives the same result everywhere.
    private static List<T> Randomized<T>(this IEnumerable<T> sequence, Random random) => [.. sequence.OrderBy(_ => random.Next())];
}
