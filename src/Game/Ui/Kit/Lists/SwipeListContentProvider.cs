using Halvorn.Core.Lists;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Ui.Kit.Lists;

/// <summary>
/// Shows things in a list page by page. However many there are, views exist only for the pages that are seen; they are filled anew for
/// others.
/// </summary>
/// <param name="fill">Views without a thing stay and are reset; otherwise they are hidden.</param>
public sealed class SwipeListContentProvider<TView, TItem>(SwipeListConfig config, bool fill) : ISwipeListContentProvider
    where TView : Component
{
    private readonly Dictionary<SceneObject, List<TView>> pages = [];
    private PagedList<TItem> list = new(config.ItemsPerPage);

    public event EventHandler? OnSubsetChanged;
    public event EventHandler? OnNextPage;
    public event EventHandler? OnPrevPage;

    /// <summary>Shows a thing in the view of a number on its page.</summary>
    public Action<TView, TItem, int>? UpdateDelegate { get; set; }

    /// <summary>Shows that there is nothing in a view.</summary>
    public Action<TView, int>? ResetDelegate { get; set; }

    public int PageCount => list.PageCount;

    public int CurrentPageIndex
    {
        get => list.SelectedPageIndex;
        set
        {
            var before = list.SelectedPageIndex;
            list.SelectedPageIndex = value;
            var way = list.SelectedPageIndex - before;
            if (way == 0) return;
            OnSubsetChanged?.Invoke(this, EventArgs.Empty);
            if (way == 1) OnNextPage?.Invoke(this, EventArgs.Empty);
            if (way == -1) OnPrevPage?.Invoke(this, EventArgs.Empty);
        }
    }

    /// <summary>Shows other things.</summary>
    /// <param name="keepPage">The player stays on his page, or comes to the last one if there are fewer now.</param>
    public void UpdateData(IEnumerable<TItem> data, bool keepPage = false)
    {
        var page = keepPage ? list.SelectedPageIndex : 0;
        list = new PagedList<TItem>(config.ItemsPerPage, data);
        list.SelectedPageIndex = Math.Min(page, list.PageCount - 1);
        config.UpdateDataProvider(this);
        OnSubsetChanged?.Invoke(this, EventArgs.Empty);
    }

    /// <summary>There is room for more or fewer things on a page.</summary>
    public void ResizePages()
    {
        list.ItemsPerPage = config.ItemsPerPage;
        config.UpdateDataProvider(this);
    }

    public void NextPage() => CurrentPageIndex++;

    public void PreviousPage() => CurrentPageIndex--;

    public void JumpToPage(int index)
    {
        CurrentPageIndex = index;
        config.StopMovement();
    }

    /// <summary>Shows the page of the first thing that fits.</summary>
    /// <returns>That thing, if there is one.</returns>
    public TItem? JumpToItem(Predicate<TItem> find)
    {
        for (var i = 0; i < list.Count; i++)
        {
            if (!find(list[i])) continue;
            JumpToPage(i / list.ItemsPerPage);
            return list[i];
        }
        return default;
    }

    /// <summary>The things on a page.</summary>
    public IEnumerable<TItem> GetSubset(int index) => list.GetPageSubset(index);

    /// <summary>All views, also those that are out of sight.</summary>
    public List<TView> GetComponents() => [.. pages.Values.SelectMany(static views => views)];

    public IReadOnlyList<TView> GetComponentsForCurrentPage() =>
        config.GetCurrentVisiblePage() is { } page && pages.TryGetValue(page, out var views) ? views : [];

    public void UpdatePageContent(SceneObject page, int index)
    {
        var views = ViewsOn(page);
        for (var i = 0; i < views.Count; i++)
        {
            var number = index * list.ItemsPerPage + i;
            var (there, filled) = (i < list.ItemsPerPage, i < list.ItemsPerPage && number < list.Count);
            views[i].Object.ActiveSelf = fill ? there : filled;
            if (filled) UpdateDelegate?.Invoke(views[i], list[number], i);
            else ResetDelegate?.Invoke(views[i], i);
        }
    }

    private List<TView> ViewsOn(SceneObject page)
    {
        if (!pages.TryGetValue(page, out var views)) pages[page] = views = [.. page.ViewsIn<TView>()];
        while (views.Count < list.ItemsPerPage) views.Add(config.Prefab!.Create(page).Find<TView>()!);
        return views;
    }
}
