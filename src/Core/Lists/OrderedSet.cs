using System.Collections;

namespace Halvorn.Core.Lists;

/// <summary>
/// A set that keeps the order in which its elements were added. A hash set doesn't: it gives the place of a removed element to the next.
/// </summary>
public sealed class OrderedSet<T>(IEqualityComparer<T> comparer) : ICollection<T>, IReadOnlyCollection<T> where T : notnull
{
    private readonly Dictionary<T, LinkedListNode<T>> nodes = new(comparer);
    private readonly LinkedList<T> order = [];

    public OrderedSet() : this(EqualityComparer<T>.Default) { }

    public int Count => nodes.Count;
    public bool IsReadOnly => false;

    /// <returns>Whether it is new.</returns>
    public bool Add(T item)
    {
        if (nodes.ContainsKey(item)) return false;
        nodes.Add(item, order.AddLast(item));
        return true;
    }

    void ICollection<T>.Add(T item) => Add(item);

    public bool Remove(T item)
    {
        if (!nodes.Remove(item, out var node)) return false;
        order.Remove(node);
        return true;
    }

    public void MoveToEnd(T item)
    {
        if (!nodes.TryGetValue(item, out var node)) return;
        order.Remove(node);
        order.AddLast(node);
    }

    public bool Contains(T item) => nodes.ContainsKey(item);

    public void Clear()
    {
        order.Clear();
        nodes.Clear();
    }

    public void CopyTo(T[] array, int arrayIndex) => order.CopyTo(array, arrayIndex);

    public LinkedList<T>.Enumerator GetEnumerator() => order.GetEnumerator();
    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
