/*
 * Keeps values in one growing array and hands out keys made of an array index and a generation, so
 * a lookup is one array access and a comparison. Insert and InsertWithKey pick a slot through
 * NextKey and fill it through Store; Remove empties it and links it into a chain of free slots
 * that begins at freeHead. While that chain is empty, the occupied slots are exactly the first
 * Count ones, and NextKey relies on this. The key, value and pair views hold no data of their own:
 * they share one enumerator, which skips empty slots.
 */
using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace Marvet.Collections;

/// <summary>
/// Stores values in slots and hands out a key for each. A key goes out of use with its value, also when the slot is taken again.
/// It reads like a dictionary, in the order of the slots, but only the map itself makes keys.
/// </summary>
public sealed class SlotMap<T> : IDictionary<SlotMapKey, T>, IReadOnlyDictionary<SlotMapKey, T>
{
    private readonly PairCollection pairs;
    private Slot[] slots;
    /// <summary>
    /// The index of the slot freed last, or -1 when none is free; the chain goes on through
    /// NextFree. Enumerators compare version with the number they started from.
    /// </summary>
    private int freeHead = -1, version;

    public SlotMap(int capacity = 4)
    {
        // Growth doubles the length, and a length of 0 would stay 0.
        ArgumentOutOfRangeException.ThrowIfLessThan(capacity, 1);
        slots = new Slot[capacity];
        (Keys, Values, pairs) = (new KeyCollection(this), new ValueCollection(this), new PairCollection(this));
    }

    public int Count { get; private set; }
    public KeyCollection Keys { get; }
    public ValueCollection Values { get; }

    public T this[SlotMapKey key] => TryGetValue(key, out var value) ? value : throw new KeyNotFoundException();

    public SlotMapKey Insert(T value) => Store(NextKey(), value);

    /// <summary>For a value that carries its own key. The factory must leave the map alone.</summary>
    public SlotMapKey InsertWithKey(Func<SlotMapKey, T> factory)
    {
        // NextKey only picks the slot, Store claims it. If the factory throws, Count and the free
        // chain are as before and the next insertion gets the same key; so would an insertion made
        // inside the factory.
        var key = NextKey();
        return Store(key, factory(key));
    }

    public bool Remove(SlotMapKey key)
    {
        version++;
        if (!ContainsKey(key)) return false;
        // The new slot lets go of the value and remembers the previous head, so it must be written
        // before freeHead moves. For example, a first key has generation 0x80000000; removal
        // leaves 1 in the slot, the next key gets 0x80000001, and the old one no longer matches.
        slots[key.Index] = new Slot { Generation = (key.Generation + 1) & ~SlotMapKey.SIGN_BIT, NextFree = freeHead };
        freeHead = key.Index;
        Count--;
        return true;
    }

    /// <summary>Begins anew: an old key may then name a new value.</summary>
    public void Clear()
    {
        // Releases the values and sets the generations back to 0, but keeps the length of the
        // array. With no free chain and a Count of 0, slots are dealt out from index 0 again.
        Array.Clear(slots);
        (freeHead, Count) = (-1, 0);
    }

    /// <summary>
    /// The bounds matter for a key from a larger map. The default key fails although index 0
    /// exists, because its generation lacks the sign bit that an occupied slot has.
    /// </summary>
    public bool ContainsKey(SlotMapKey key) =>
        key.Index >= 0 && key.Index < slots.Length && slots[key.Index] is { IsEmpty: false } slot && slot.Generation == key.Generation;

    public bool TryGetValue(SlotMapKey key, [MaybeNullWhen(false)] out T value)
    {
        var found = ContainsKey(key);
        value = found ? slots[key.Index].Value : default;
        return found;
    }

    public void CopyTo(KeyValuePair<SlotMapKey, T>[] array, int arrayIndex) => pairs.CopyTo(array, arrayIndex);

    public View<KeyValuePair<SlotMapKey, T>>.Enumerator GetEnumerator() => pairs.GetEnumerator();

    /// <summary>
    /// Remove by key and Clear work through the interface, while Add, the setter and removal of a
    /// pair throw.
    /// </summary>
    bool ICollection<KeyValuePair<SlotMapKey, T>>.IsReadOnly => false;
    ICollection<SlotMapKey> IDictionary<SlotMapKey, T>.Keys => Keys;
    ICollection<T> IDictionary<SlotMapKey, T>.Values => Values;
    IEnumerable<SlotMapKey> IReadOnlyDictionary<SlotMapKey, T>.Keys => Keys;
    IEnumerable<T> IReadOnlyDictionary<SlotMapKey, T>.Values => Values;

    T IDictionary<SlotMapKey, T>.this[SlotMapKey key]
    {
        get => this[key];
        set => throw new NotSupportedException("Arbitrary indexer-set is not supported");
    }

    IEnumerator<KeyValuePair<SlotMapKey, T>> IEnumerable<KeyValuePair<SlotMapKey, T>>.GetEnumerator() => GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    bool ICollection<KeyValuePair<SlotMapKey, T>>.Contains(KeyValuePair<SlotMapKey, T> item) => pairs.Contains(item);
    void IDictionary<SlotMapKey, T>.Add(SlotMapKey key, T value) => throw NoAdd();
    void ICollection<KeyValuePair<SlotMapKey, T>>.Add(KeyValuePair<SlotMapKey, T> item) => throw NoAdd();

    bool ICollection<KeyValuePair<SlotMapKey, T>>.Remove(KeyValuePair<SlotMapKey, T> item) =>
        throw new NotSupportedException("Arbitrary Remove method is not supported.");

    private static NotSupportedException NoAdd() => new("Arbitrary Add method is not supported.");

    /// <summary>The slot freed last is taken first.</summary>
    private SlotMapKey NextKey()
    {
        version++;
        // Free slots are used up before the array grows: with 4 slots, all taken, it grows to 8.
        if (freeHead < 0 && Count == slots.Length) Array.Resize(ref slots, slots.Length * 2);
        // Without free slots, 0 to Count - 1 are occupied, so Count is the first slot never used
        // since the start or the last Clear.
        var index = freeHead < 0 ? Count : freeHead;
        return new SlotMapKey(index, slots[index].Generation | SlotMapKey.SIGN_BIT);
    }

    private SlotMapKey Store(SlotMapKey key, T value)
    {
        // Must come before the slot is overwritten, which loses NextFree. A slot that was never
        // used holds 0 there, which would wrongly name slot 0, hence the condition.
        if (freeHead >= 0) freeHead = slots[key.Index].NextFree;
        slots[key.Index] = new Slot { Generation = key.Generation, Value = value };
        Count++;
        return key;
    }

    private struct Slot
    {
        public T Value;
        /// <summary>
        /// Has a meaning only in a slot of the free chain; -1 ends the chain.
        /// </summary>
        public int NextFree;
        public uint Generation;

        public readonly bool IsEmpty => (Generation & SlotMapKey.SIGN_BIT) == 0;
    }

    /// <summary>What the occupied slots hold, seen from one side.</summary>
    public abstract class View<TItem>(SlotMap<T> map) : ICollection<TItem>, IReadOnlyCollection<TItem>
    {
        public int Count => Map.Count;
        public bool IsReadOnly => true;

        private protected SlotMap<T> Map { get; } = map;

        /// <summary>
        /// Compares item by item with the default equality; KeyCollection replaces this by a direct
        /// lookup.
        /// </summary>
        public virtual bool Contains(TItem item)
        {
            foreach (var held in this)
                if (EqualityComparer<TItem>.Default.Equals(held, item)) return true;
            return false;
        }

        public void CopyTo(TItem[] array, int arrayIndex)
        {
            ArgumentNullException.ThrowIfNull(array);
            ArgumentOutOfRangeException.ThrowIfNegative(arrayIndex);
            // An index just past the last element is allowed, so an empty view can be copied to
            // the end of an array.
            ArgumentOutOfRangeException.ThrowIfGreaterThan(arrayIndex, array.Length);
            if (array.Length - arrayIndex < Count)
                throw new ArgumentException("The number of elements in the source collection is greater than the available space " +
                    "from arrayIndex to the end of the destination array.");
            foreach (var item in this) array[arrayIndex++] = item;
        }

        public Enumerator GetEnumerator() => new(Map, this);

        /// <summary>
        /// Doesn't check the slot: the index must come from MoveNext, which stops only at occupied
        /// ones.
        /// </summary>
        internal abstract TItem At(int index);

        IEnumerator<TItem> IEnumerable<TItem>.GetEnumerator() => GetEnumerator();
        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
        void ICollection<TItem>.Add(TItem item) => throw ReadOnly();
        void ICollection<TItem>.Clear() => throw ReadOnly();
        bool ICollection<TItem>.Remove(TItem item) => throw ReadOnly();

        private static NotSupportedException ReadOnly() => new("This collection is read-only.");

        /// <summary>Walks through the occupied slots and notices when the map changes meanwhile.</summary>
        public struct Enumerator : IEnumerator<TItem>
        {
            private readonly SlotMap<T> map;
            private readonly View<TItem> view;
            private readonly int version;
            /// <summary>
            /// Is -1 before the first MoveNext and the length of the array after the last; Current
            /// throws in both places.
            /// </summary>
            private int index = -1;

            internal Enumerator(SlotMap<T> map, View<TItem> view) => (this.map, this.view, version) = (map, view, map.version);

            public readonly TItem Current => index >= 0 && index < map.slots.Length
                ? view.At(index)
                : throw new InvalidOperationException("Attempted get Current while enumerator was in an invalid state");

            readonly object? IEnumerator.Current => Current;

            public bool MoveNext()
            {
                if (map.version != version) throw new InvalidOperationException("Collection was modified during iteration");
                // The first comparison keeps the index at the length once the end is reached, so
                // further calls go on returning false. With slots 0 and 2 of 4 occupied, the index
                // goes from -1 to 0, 2 and 4.
                while (index < map.slots.Length && ++index < map.slots.Length)
                    if (!map.slots[index].IsEmpty) return true;
                return false;
            }

            /// <summary>
            /// The version noted at the start stays, so after an insertion MoveNext still throws.
            /// </summary>
            public void Reset() => index = -1;
            public readonly void Dispose() { }
        }
    }

    /// <summary>The keys in use.</summary>
    public sealed class KeyCollection(SlotMap<T> map) : View<SlotMapKey>(map)
    {
        public override bool Contains(SlotMapKey item) => Map.ContainsKey(item);
        /// <summary>
        /// An occupied slot stores the generation with its sign bit, so this equals the key that
        /// was handed out.
        /// </summary>
        internal override SlotMapKey At(int index) => new(index, Map.slots[index].Generation);
    }

    /// <summary>The values stored.</summary>
    public sealed class ValueCollection(SlotMap<T> map) : View<T>(map)
    {
        internal override T At(int index) => Map.slots[index].Value;
    }

    private sealed class PairCollection(SlotMap<T> map) : View<KeyValuePair<SlotMapKey, T>>(map)
    {
        internal override KeyValuePair<SlotMapKey, T> At(int index) => new(Map.Keys.At(index), Map.Values.At(index));
    }
}
