using System.Buffers;

namespace Halvorn.Engine.Scene;

/// <summary>Walks a list as it is now, whatever is done to it on the way, and leaves no garbage.</summary>
internal ref struct Snapshot<T>
{
    private readonly T[] items;
    private readonly int count;
    private int index = -1;

    public Snapshot(List<T> list)
    {
        (items, count) = (ArrayPool<T>.Shared.Rent(list.Count), list.Count);
        list.CopyTo(items);
    }

    public readonly T Current => items[index];

    public readonly Snapshot<T> GetEnumerator() => this;

    public bool MoveNext() => ++index < count;

    public readonly void Dispose() => ArrayPool<T>.Shared.Return(items, clearArray: true);
}
