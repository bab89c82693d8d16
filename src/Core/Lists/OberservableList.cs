using System.Collections.ObjectModel;

namespace Halvorn.Core.Lists;

/// <summary>
/// A list that tells when items come or go, once for a whole range. Unlike .NET's own, it is silent about <c>Clear</c> and about an item
/// that takes another's place, so that a list can be filled anew behind the scenes.
/// </summary>
public class OberservableList<T> : Collection<T>
{
    private readonly List<T> list;

    public OberservableList() : this([]) { }

    private OberservableList(List<T> list) : base(list) => this.list = list;

    public event EventHandler? OnChanged;

    public void AddRange(IEnumerable<T> items) => InsertRange(Count, items);

    public void InsertRange(int index, IEnumerable<T> items)
    {
        list.InsertRange(index, items);
        TellChanged();
    }

    public void RemoveRange(int index, int count)
    {
        list.RemoveRange(index, count);
        TellChanged();
    }

    public int RemoveAll(Predicate<T> match)
    {
        var removed = list.RemoveAll(match);
        if (removed > 0) TellChanged();
        return removed;
    }

    protected override void InsertItem(int index, T item)
    {
        base.InsertItem(index, item);
        TellChanged();
    }

    protected override void RemoveItem(int index)
    {
        base.RemoveItem(index);
        TellChanged();
    }

    private void TellChanged() => OnChanged?.Invoke(this, EventArgs.Empty);
}
