using System.Diagnostics.CodeAnalysis;
using Halvorn.Core.Chance;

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

    /// <summary>Another order each time.</summary>
    public static List<T> Randomized<T>(this IEnumerable<T> sequence) => sequence.Randomized(Dice.Shared.Next());

    /// <summary>The same order for the same seed. Each element draws its key once, and equal keys keep their order.</summary>
    public static List<T> Randomized<T>(this IEnumerable<T> sequence, int seed)
    {
        var random = new Random(seed);
        return [.. sequence.OrderBy(_ => random.Next())];
    }

    /// <summary>So many elements from different places, drawn when the result is walked.</summary>
    public static IEnumerable<T> GetRandomDistinctElements<T>(this IList<T> list, int count)
    {
        if (count > list.Count) throw new ArgumentException("count > this.Count", nameof(count));
        var positions = Enumerable.Range(0, list.Count).ToArray();
        Dice.Shared.Shuffle(positions);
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
}
