using Marvet.Core.Extensions;

namespace Marvet.Pooling;

/// <summary>Keeps emptied lists in the order of their capacity, so that who asks for a size gets a list that need not grow.</summary>
public sealed class ListPool<T> : ObjectPool<List<T>>
{
    [ThreadStatic] private static ListPool<T>? instance;

    private readonly List<List<T>> set = [];

    /// <summary>The shared pool, one a thread, so that nobody has to lock.</summary>
    public static ListPool<T> Instance => instance ??= new();

    /// <summary>One of middling capacity.</summary>
    public override List<T> Get() => set.Count == 0 ? CreateInstance() : Take(set.Count / 2);

    public List<T> Get(int size) => set.Count == 0 ? new List<T>(size) : Take(Math.Min(BinarySearch(size), set.Count - 1));

    public PooledObjectHandle GetAuto(int size, out List<T> list)
    {
        list = Get(size);
        return CreateHandle(list);
    }

    public override void Release(List<T> element)
    {
        element.Clear();
        set.Insert(BinarySearch(element.Capacity), element);
    }

    protected override List<T> CreateInstance() => [];

    private List<T> Take(int index)
    {
        var list = set[index];
        set.RemoveAt(index);
        return list;
    }

    private int BinarySearch(int size)
    {
        var index = set.BinarySearchBy(size, static list => list.Capacity);
        return index < 0 ? ~index : index;
    }
}
