namespace Halvorn.Core.Lists;

/// <summary>A list seen through a window that moves item by item. Its page index is that of the first item in the window.</summary>
public class SteppedList<T>(int itemsPerPage, IEnumerable<T>? initialData) : PagedList<T>(itemsPerPage, initialData), ISteppedPagedList
{
    /// <summary>The window was to move and couldn't; says by how many items.</summary>
    public event EventHandler<ListEventArgs>? OnScrollSelection;

    public override int PageCount => Count;
    public override bool HasNextPage => SelectedPageIndex + ItemsPerPage < Count;

    public override int SelectedPageIndex
    {
        get => base.SelectedPageIndex;
        set
        {
            var old = base.SelectedPageIndex;
            base.SelectedPageIndex = Math.Max(Math.Min(value, Count - ItemsPerPage), 0);
            if (base.SelectedPageIndex == old) OnScrollSelection?.Invoke(this, new(value - old));
        }
    }

    public void NextPage(int amount) => SelectedPageIndex += amount;
    public void PreviousPage(int amount) => SelectedPageIndex -= amount;

    protected override int FirstSelected => Math.Max(0, Math.Min(SelectedPageIndex, Count - ItemsPerPage));
}
