using System.Collections;

namespace Marvet.Collections;

/// <summary>
/// Enumerates, once, the elements of a list that a filter selects, and takes them out of it. They are gone when the enumeration is
/// disposed, also when it ended early; what it had not come to by then stays.
/// </summary>
public struct ListDrain<T>(IList<T> list, Predicate<T> drainFilter) : IEnumerable<T>
{
    private Enumerator? enumerator = new(list, drainFilter);

    public Enumerator GetEnumerator()
    {
        var handedOut = enumerator ?? throw new InvalidOperationException("Attempted to acquire drain enumerator multiple times");
        enumerator = null;
        return handedOut;
    }

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>Moves what stays down over the hole that the drained elements leave.</summary>
    public struct Enumerator : IEnumerator<T>
    {
        private readonly IList<T> list;
        private readonly Predicate<T> drainFilter;
        private int next, holeSize;

        internal Enumerator(IList<T> list, Predicate<T> drainFilter) =>
            (this.list, this.drainFilter, Current) = (list, drainFilter, default!);

        public T Current { get; private set; }
        readonly object? IEnumerator.Current => Current;

        public bool MoveNext()
        {
            while (next < list.Count)
            {
                // It moves on after the test only: what a failing filter was asked about then counts as not visited, and stays.
                var element = list[next];
                var drained = drainFilter(element);
                if (!drained) list[next - holeSize] = element;
                next++;
                if (!drained) continue;
                holeSize++;
                Current = element;
                return true;
            }
            Current = default!;
            return false;
        }

        public void Dispose()
        {
            if (holeSize == 0) return;
            for (; next < list.Count; next++) list[next - holeSize] = list[next];
            if (list is List<T> grown) grown.RemoveRange(grown.Count - holeSize, holeSize);
            else for (; holeSize > 0; holeSize--) list.RemoveAt(list.Count - 1);
            holeSize = 0;
        }

        public readonly void Reset() => throw new NotSupportedException();
    }
}
