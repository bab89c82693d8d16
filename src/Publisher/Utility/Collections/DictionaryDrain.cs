/*
 * Hands out the matching pairs one by one, notes their keys, and removes those keys from the
 * dictionary in Dispose. The outer struct holds one ready enumerator and gives it away at the
 * first GetEnumerator; a second call throws. The enumerator borrows its key list from a pool until
 * it is disposed. A foreach disposes it by itself; whoever steps it by hand must call Dispose, or
 * nothing is removed.
 */
using System.Collections;
using Marvet.Pooling;

namespace Marvet.Collections;

/// <summary>
/// Enumerates, once, the pairs of a dictionary that a filter selects. Those that were seen are taken out when the enumeration is disposed.
/// </summary>
public struct DictionaryDrain<TKey, TValue>(IDictionary<TKey, TValue> dictionary, Predicate<KeyValuePair<TKey, TValue>> drainFilter)
    : IEnumerable<KeyValuePair<TKey, TValue>>
{
    /// <summary>
    /// Made together with the drain, so the dictionary is under enumeration from then on: adding to
    /// a Dictionary before the loop makes MoveNext throw.
    /// </summary>
    private Enumerator? enumerator = new(dictionary, drainFilter);

    public Enumerator GetEnumerator()
    {
        var handedOut = enumerator ?? throw new InvalidOperationException("Attempted to acquire drain enumerator multiple times");
        enumerator = null;
        return handedOut;
    }

    IEnumerator<KeyValuePair<TKey, TValue>> IEnumerable<KeyValuePair<TKey, TValue>>.GetEnumerator() => GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    /// <summary>Notes the keys, since a dictionary can't change while it is enumerated.</summary>
    public struct Enumerator : IEnumerator<KeyValuePair<TKey, TValue>>
    {
        private readonly IDictionary<TKey, TValue> dictionary;
        private readonly IEnumerator<KeyValuePair<TKey, TValue>> iterator;
        private readonly Predicate<KeyValuePair<TKey, TValue>> drainFilter;
        private List<TKey>? removeList;
        private ObjectPool<List<TKey>>.PooledObjectHandle removeListHandle;

        internal Enumerator(IDictionary<TKey, TValue> dictionary, Predicate<KeyValuePair<TKey, TValue>> drainFilter)
        {
            (this.dictionary, this.drainFilter, iterator) = (dictionary, drainFilter, dictionary.GetEnumerator());
            removeListHandle = ListPool<TKey>.Instance.GetAuto(dictionary.Count, out removeList);
        }

        public readonly KeyValuePair<TKey, TValue> Current => iterator.Current;
        readonly object IEnumerator.Current => Current;

        public readonly bool MoveNext()
        {
            while (iterator.MoveNext())
            {
                if (!drainFilter(iterator.Current)) continue;
                // Only pairs handed out are noted: a loop that breaks off at the second of five
                // matches removes two.
                removeList?.Add(iterator.Current.Key);
                return true;
            }
            return false;
        }

        public void Dispose()
        {
            // A null list marks an enumerator that is already disposed.
            if (removeList is null) return;
            iterator.Dispose();
            try
            {
                foreach (var key in removeList) dictionary.Remove(key);
            }
            finally
            {
                // Runs also when a removal throws, so that the pooled list is given back.
                removeList = null;
                removeListHandle.Dispose();
            }
        }

        public readonly void Reset() => throw new NotSupportedException();
    }
}
