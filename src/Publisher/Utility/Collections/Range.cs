/*
 * Stores just two bounds and their difference, and computes each number from them on demand. The
 * end is not part of the range, and the default value is the empty range 0..0. Its enumerator
 * keeps the current number itself and uses the places just outside the bounds to mark that it has
 * not begun or has ended.
 */
using System.Collections;

namespace Marvet.Collections;

/// <summary>The whole numbers from a start up to but without an end, as a read-only list that takes no storage.</summary>
public readonly struct Range : IList<int>, IReadOnlyList<int>, IEquatable<Range>
{
    public Range(int startInclusive, int endExclusive)
    {
        // Equal bounds are allowed and make an empty range: 3..3 has Count 0, 3..6 has Count 3.
        if (endExclusive < startInclusive)
            throw new ArgumentException("endExclusive must be equal to or greater than startInclusive", nameof(endExclusive));
        (StartInclusive, EndExclusive, Count) = (startInclusive, endExclusive, endExclusive - startInclusive);
    }

    public int StartInclusive { get; }
    public int EndExclusive { get; }
    public int Count { get; }

    public int this[int index]
    {
        get
        {
            if (index < 0) throw new ArgumentOutOfRangeException(nameof(index), index, "Index must at least be zero");
            if (index >= Count) throw new ArgumentOutOfRangeException(nameof(index), index, "Index exceeded Count");
            return StartInclusive + index;
        }
    }

    public static bool operator ==(Range left, Range right) => left.Equals(right);
    public static bool operator !=(Range left, Range right) => !left.Equals(right);

    public bool Contains(int item) => item >= StartInclusive && item < EndExclusive;
    /// <summary>
    /// In 3..6, the number 5 has index 2, while 6 gives -1 because the end is left out.
    /// </summary>
    public int IndexOf(int item) => Contains(item) ? item - StartInclusive : -1;

    public void CopyTo(int[] array, int arrayIndex)
    {
        for (var i = 0; i < Count; i++) array[arrayIndex + i] = StartInclusive + i;
    }

    public Enumerator GetEnumerator() => new(this);

    public void Deconstruct(out int startInclusive, out int endExclusive) =>
        (startInclusive, endExclusive) = (StartInclusive, EndExclusive);

    public bool Equals(Range other) => StartInclusive == other.StartInclusive && EndExclusive == other.EndExclusive;
    public override bool Equals(object? obj) => obj is Range other && Equals(other);
    public override int GetHashCode() => StartInclusive * 397 ^ EndExclusive;
    public override string ToString() => $"Range({StartInclusive}..{EndExclusive})";

    bool ICollection<int>.IsReadOnly => true;

    /// <summary>
    /// Explicit, so that writing to an element of a Range doesn't compile; through IList&lt;int&gt;
    /// it throws.
    /// </summary>
    int IList<int>.this[int index]
    {
        get => this[index];
        set => throw ReadOnly();
    }

    /// <summary>
    /// Going through the interface boxes the enumerator; a foreach over the Range itself uses the
    /// struct directly.
    /// </summary>
    IEnumerator<int> IEnumerable<int>.GetEnumerator() => GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    void ICollection<int>.Add(int item) => throw ReadOnly();
    void ICollection<int>.Clear() => throw ReadOnly();
    bool ICollection<int>.Remove(int item) => throw ReadOnly();
    void IList<int>.Insert(int index, int item) => throw ReadOnly();
    void IList<int>.RemoveAt(int index) => throw ReadOnly();

    private static NotSupportedException ReadOnly() => new("Range is readonly");

    /// <summary>Counts through the range.</summary>
    public struct Enumerator : IEnumerator<int>
    {
        private readonly Range range;
        private int position;

        internal Enumerator(Range range)
        {
            this.range = range;
            // Needed before the first step: from a position of 0, an enumerator over 3..6 would
            // move to 1, which is no element.
            Reset();
        }

        /// <summary>
        /// In 3..6, position 2 means not begun, 3 to 5 are elements and 6 means exhausted.
        /// </summary>
        public readonly int Current => position switch
        {
            _ when position < range.StartInclusive =>
                throw new InvalidOperationException("Attempted to use Enumerator.Current before calling MoveNext"),
            _ when position >= range.EndExclusive =>
                throw new InvalidOperationException("Attempted to use Enumerator.Current after it was exhausted"),
            _ => position,
        };

        readonly object IEnumerator.Current => Current;

        /// <summary>
        /// The first test stops an exhausted enumerator from counting on, so further calls stay
        /// false. In 3..6 it moves from 2 to 3, 4 and 5, then to 6 and returns false; in 3..3 the
        /// first step reaches 3 and returns false.
        /// </summary>
        public bool MoveNext() => position < range.EndExclusive && ++position < range.EndExclusive;
        public void Reset() => position = range.StartInclusive - 1;
        public readonly void Dispose() { }
    }
}
