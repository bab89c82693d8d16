using System.Collections;
using Halvorn.Core.Util;

namespace Halvorn.Core.Lists;

/// <summary>A list that shows its items page by page. Its pages follow when items come or go.</summary>
public class PagedList<T> : OberservableList<T>, IPagedList
{
    private int itemsPerPage, selectedPageIndex;

    public PagedList(int itemsPerPage = 5, IEnumerable<T>? initialData = null)
    {
        this.itemsPerPage = Math.Max(itemsPerPage, 1);
        AddRange(initialData ?? []);
        RebuildSubset();
        OnChanged += (_, _) => RebuildSubset();
    }

    public event EventHandler? OnSubsetChanged;

    public int ItemsPerPage
    {
        get => itemsPerPage;
        set
        {
            value = Math.Max(value, 1);
            if (itemsPerPage == value) return;
            itemsPerPage = value;
            RebuildSubset();
        }
    }

    /// <summary>May stand one page behind the last, which is empty, unless the list is endless.</summary>
    public virtual int SelectedPageIndex
    {
        get => selectedPageIndex;
        set
        {
            var last = PageCount - 1;
            var index = !isEndlessList ? Math.Clamp(value, 0, PageCount)
                : value < 0 ? Math.Max(last, 0)
                : value > last ? 0 : value;
            if (selectedPageIndex == index) return;
            selectedPageIndex = index;
            RebuildSubset();
        }
    }

    public virtual int PageCount => (Count + itemsPerPage - 1) / itemsPerPage;
    public virtual bool HasNextPage => SelectedPageIndex + 1 < PageCount;
    public bool HasPreviousPage => SelectedPageIndex > 0;
    public bool isEndlessList { get; set; }

    /// <summary>How many items are on the selected page.</summary>
    public int PageItemCount { get; set; }

    /// <summary>The items of the selected page.</summary>
    public IEnumerable<T> Subset
    {
        get
        {
            foreach (var item in ItemsFrom(FirstSelected)) yield return item;
        }
    }

    IEnumerable IPagedList.Subset => throw new NotImplementedException("Use Subset<T>() Instead.");

    public void NextPage() => SelectedPageIndex++;
    public void PreviousPage() => SelectedPageIndex--;
    public void SelectPage(int index) => SelectedPageIndex = index;

    /// <summary>The items of any page. An endless list has one for each index.</summary>
    public IEnumerable<T> GetPageSubset(int index)
    {
        if (PageCount == 0) return [];
        return ItemsFrom(itemsPerPage * (isEndlessList ? MathUtil.PositiveModulo(index, PageCount) : Math.Clamp(index, 0, PageCount)));
    }

    IEnumerable IPagedList.PageSubset(int index) => throw new NotImplementedException("Use PageSubset<T>(int index) Instead.");

    /// <summary>The number of the first item on the selected page.</summary>
    protected virtual int FirstSelected => selectedPageIndex * itemsPerPage;

    private IEnumerable<T> ItemsFrom(int first)
    {
        for (var i = first; i < Count && i < first + itemsPerPage; i++) yield return this[i];
    }

    private void RebuildSubset()
    {
        PageItemCount = Math.Clamp(Count - FirstSelected, 0, itemsPerPage);
        OnSubsetChanged?.Invoke(this, EventArgs.Empty);
    }
}
