using Marvet.Collections;
using Range = Marvet.Collections.Range;

namespace Marvet.Core.Extensions;

/// <summary>Parts, searches and removals on lists.</summary>
public static class ListExtensions
{
    public static ListSegment<T> GetSegment<T>(this IList<T> list) => new(list);

    public static ListSegment<T> GetSegment<T>(this IList<T> list, int start)
    {
        ArgumentNullException.ThrowIfNull(list);
        return new ListSegment<T>(list, start, list.Count - start);
    }

    public static ListSegment<T> GetSegment<T>(this IList<T> list, int start, int count) => new(list, start, count);
    public static ListSegment<T> GetSegment<T>(this IList<T> list, Range range) => new(list, range);

    /// <summary>The place of a key in a list sorted by it, or the complement of where it would stand.</summary>
    public static int BinarySearchBy<T, TKey>(
        this IReadOnlyList<T> list, TKey value, Func<T, TKey> keySelector, IComparer<TKey>? comparer = null)
    {
        comparer ??= Comparer<TKey>.Default;
        var (low, high) = (0, list.Count - 1);
        while (low <= high)
        {
            var middle = low + (high - low) / 2;
            switch (comparer.Compare(keySelector(list[middle]), value))
            {
                case 0: return middle;
                case < 0: low = middle + 1; break;
                default: high = middle - 1; break;
            }
        }
        return ~low;
    }

    public static void Swap<T>(this IList<T> list, int a, int b) => (list[a], list[b]) = (list[b], list[a]);

    /// <summary>Enumerates the elements that the filter selects and takes them out of the list.</summary>
    public static ListDrain<T> Drain<T>(this IList<T> list, Predicate<T> drainFilter) => new(list, drainFilter);

    public static int IndexOf<T>(this IReadOnlyList<T> list, T value, IEqualityComparer<T>? comparer = null)
    {
        comparer ??= EqualityComparer<T>.Default;
        for (var i = 0; i < list.Count; i++)
            if (comparer.Equals(value, list[i])) return i;
        return -1;
    }
}
