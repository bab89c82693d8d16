/*
 * Pairs a list with a Range of positions in it and copies nothing: each read goes to the list. The
 * constructors check the bounds once; after that the indexer lets the Range check an index and
 * turn it into a list position. A default instance has no list, and List and Range throw for it,
 * which is how the reading members refuse it. The members of IList that would change something
 * throw NotSupportedException.
 */
using System.Collections;

namespace Marvet.Collections;

/// <summary>A read-only view of a run of somebody else's list. It follows changes of the elements, not of the list's length.</summary>
public readonly struct ListSegment<T> : IList<T>, IReadOnlyList<T>, IEquatable<ListSegment<T>>
{
    private readonly IList<T>? list;
    private readonly Range range;

    /// <summary>
    /// The count falls back to 0 for a null list, so that the constructor below gets to throw its
    /// ArgumentNullException.
    /// </summary>
    public ListSegment(IList<T> list) : this(list, 0, list?.Count ?? 0) { }

    public ListSegment(IList<T> list, int start, int count)
    {
        ArgumentNullException.ThrowIfNull(list);
        if (start < 0) throw new ArgumentOutOfRangeException(nameof(start), start, "Range start must at least be zero");
        if (count < 0) throw new ArgumentOutOfRangeException(nameof(count), count, "Count must at least be zero");
        // Subtracts because start + count could overflow. With 10 elements and start 8, a count of
        // 2 passes and 3 throws. A start beyond the end leaves a negative rest, which even a count
        // of 0 exceeds.
        if (count > list.Count - start)
            throw new ArgumentOutOfRangeException(nameof(count), start + count, "Range end must not exceed list bounds");
        (this.list, range) = (list, new Range(start, start + count));
    }

    public ListSegment(IList<T> list, Range range)
    {
        ArgumentNullException.ThrowIfNull(list);
        if (range.StartInclusive < 0)
            throw new ArgumentOutOfRangeException(nameof(range), range.StartInclusive, "Range start must at least be zero");
        // Range itself refuses an end before its start, so checking the two outer bounds is
        // enough.
        if (range.EndExclusive > list.Count)
            throw new ArgumentOutOfRangeException(nameof(range), range.EndExclusive, "Range end must not exceed list bounds");
        (this.list, this.range) = (list, range);
    }

    /// <summary>False for one that was never made, which refuses everything that follows.</summary>
    public bool IsValid => list is not null;

    public IList<T> List => list ?? throw Invalid();
    public Range Range => IsValid ? range : throw Invalid();
    public int Count => Range.Count;
    /// <summary>
    /// In a segment over 3..6, index 2 reads list element 5, and index 3 throws even if the list
    /// goes on.
    /// </summary>
    public T this[int index] => List[range[index]];

    public static implicit operator ListSegment<T>(T[] array) => new(array);
    public static implicit operator ListSegment<T>(List<T> list) => new(list);
    public static implicit operator ListSegment<T>(ArraySegment<T> segment) => new(segment.Array!, segment.Offset, segment.Count);

    /// <summary>
    /// Only an array or an ArraySegment can lie beneath; other lists throw InvalidCastException.
    /// Slice counts from the inner offset: a start of 2 over an ArraySegment with offset 3 begins
    /// at array index 5.
    /// </summary>
    public static explicit operator ArraySegment<T>(ListSegment<T> segment) => segment.List switch
    {
        T[] array => new ArraySegment<T>(array, segment.range.StartInclusive, segment.Count),
        ArraySegment<T> array => array.Slice(segment.range.StartInclusive, segment.Count),
        _ => throw new InvalidCastException(),
    };

    public static bool operator ==(ListSegment<T> left, ListSegment<T> right) => left.Equals(right);
    public static bool operator !=(ListSegment<T> left, ListSegment<T> right) => !left.Equals(right);

    /// <summary>Asks for the first occurrence in the whole list: one before the segment hides those inside it.</summary>
    public int IndexOf(T item)
    {
        // For a segment over 3..6, a find at 4 gives 1, a find at 1 gives -2 and a miss gives -4;
        // the check below turns both negatives into -1.
        var index = List.IndexOf(item) - range.StartInclusive;
        return index >= 0 && index < Count ? index : -1;
    }

    public bool Contains(T item)
    {
        // Looks at the segment alone, so it finds an item even when an equal one stands before the
        // segment.
        foreach (var element in this)
            if (EqualityComparer<T>.Default.Equals(element, item)) return true;
        return false;
    }

    public void CopyTo(T[] destArray, int arrayIndex)
    {
        // Read first, so that an instance without a list throws before the arguments are looked
        // at.
        var source = List;
        ArgumentNullException.ThrowIfNull(destArray);
        if (arrayIndex < 0) throw new ArgumentOutOfRangeException(nameof(arrayIndex), "Value must not be negative.");
        if (destArray.Length - arrayIndex < Count)
            throw new ArgumentException("Destination array was not long enough. Check array length and array index.");
        // Arrays and List<T> copy in bulk from the start of the range; other lists go element by
        // element.
        switch (source)
        {
            case T[] array: Array.Copy(array, range.StartInclusive, destArray, arrayIndex, Count); break;
            case List<T> grown: grown.CopyTo(range.StartInclusive, destArray, arrayIndex, Count); break;
            default:
                foreach (var element in this) destArray[arrayIndex++] = element;
                break;
        }
    }

    public T[] ToArray()
    {
        if (Count == 0) return [];
        var array = new T[Count];
        CopyTo(array, 0);
        return array;
    }

    public List<T> ToList() => [.. ToArray()];

    public Enumerator GetEnumerator() => new(List, range);

    /// <summary>
    /// Compares which list and which bounds, not the elements: two arrays with equal contents make
    /// unequal segments. Two default instances are equal.
    /// </summary>
    public bool Equals(ListSegment<T> other) => Equals(list, other.list) && range == other.range;
    public override bool Equals(object? obj) => obj is ListSegment<T> other && Equals(other);
    public override int GetHashCode() => (list?.GetHashCode() ?? 0) * 397 ^ range.GetHashCode();

    bool ICollection<T>.IsReadOnly => true;

    T IList<T>.this[int index]
    {
        get => this[index];
        set => throw ReadOnly();
    }

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    void ICollection<T>.Add(T item) => throw ReadOnly();
    void ICollection<T>.Clear() => throw ReadOnly();
    bool ICollection<T>.Remove(T item) => throw ReadOnly();
    void IList<T>.Insert(int index, T item) => throw ReadOnly();
    void IList<T>.RemoveAt(int index) => throw ReadOnly();

    private static NotSupportedException ReadOnly() => new("ListSegment is readonly");

    private static InvalidOperationException Invalid() =>
        new("The underlying ListSegment was created via the default constructor and is therefore invalid");

    /// <summary>Reads the elements live from the list.</summary>
    public struct Enumerator : IEnumerator<T>
    {
        private readonly IList<T> list;
        private Range.Enumerator enumerator;

        internal Enumerator(IList<T> list, Range range) => (this.list, enumerator) = (list, range.GetEnumerator());

        /// <summary>
        /// The range's enumerator throws before the first MoveNext and after the last, so no
        /// element outside the segment is read.
        /// </summary>
        public readonly T Current => list[enumerator.Current];
        readonly object? IEnumerator.Current => Current;

        public bool MoveNext() => enumerator.MoveNext();
        public void Reset() => enumerator.Reset();
        public readonly void Dispose() { }
    }
}
