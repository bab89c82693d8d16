using Halvorn.Core.Lists;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Ui.Kit.Lists;

/// <summary>
/// Shows things in a list page by page. However many there are, views exist only for the pages that are seen; they are filled anew for
/// others.
/// </summary>
/// <param name="fill">Views without a thing stay and are reset; otherwise they are hidden.</param>
public class SwipeListContentProvider<TView, TItem>(SwipeListConfig config, bool fill) : ISwipeListContentProvider
    where TView : Component
{
    private readonly Dictionary<SceneObject, List<TView>> pages = [];
    private PagedList<TItem> list = new(config.ItemsPerPage);

    public event EventHandler? OnSubsetChanged;

    /// <summary>The player has taken a step, as by an arrow, even one that led nowhere. Swipes and jumps are no steps.</summary>
    public event EventHandler? OnNextPage, OnPrevPage;

    public event EventHandler? OnJumpedToPage;

    /// <summary>A step or jump has left the list where it was; says how far it was to go.</summary>
    public event EventHandler<ListEventArgs>? OnScrollSelection;

    /// <summary>Shows a thing in the view of a number on its page.</summary>
    public Action<TView, TItem, int>? UpdateDelegate { get; set; }

    /// <summary>The same for those who ask for the page too.</summary>
    public Action<TView, TItem, int, int>? UpdateIndexPageDelegate { get; set; }

    /// <summary>Shows that there is nothing in a view.</summary>
    public Action<TView, int>? ResetDelegate { get; set; }

    /// <summary>Called once for each view, before it shows anything.</summary>
    public Action<TView, int>? AddDelegate { get; set; }

    public int PageCount => list.PageCount;

    public int CurrentPageIndex
    {
        get => list.SelectedPageIndex;
        set
        {
            var before = list.SelectedPageIndex;
            list.SelectedPageIndex = value;
            if (list.SelectedPageIndex != before) OnSubsetChanged?.Invoke(this, EventArgs.Empty);
        }
    }

    /// <summary>Several providers may share a list, one for each tab.</summary>
    private bool IsShown => config.DataProvider == this;

    /// <summary>Has other things now. They are seen once the list has this provider, at once if it has it already.</summary>
    /// <param name="keepPage">The player stays on his page, or comes to the last one if there are fewer now.</param>
    public void UpdateData(IEnumerable<TItem> data, bool keepPage = false)
    {
        var page = keepPage ? list.SelectedPageIndex : 0;
        list = new PagedList<TItem>(config.ItemsPerPage, data);
        Repage(page);
    }

    /// <summary>There is room for more or fewer things on a page.</summary>
    public void ResizePages()
    {
        list.ItemsPerPage = config.ItemsPerPage;
        Repage(list.SelectedPageIndex);
    }

    public void NextPage() => Step(1, OnNextPage);

    public void PreviousPage() => Step(-1, OnPrevPage);

    public void JumpToPage(int index)
    {
        var before = CurrentPageIndex;
        list.SelectedPageIndex = index;
        OnJumpedToPage?.Invoke(this, EventArgs.Empty);
        OnSubsetChanged?.Invoke(this, EventArgs.Empty);
        if (IsShown) config.StopMovement();
        if (CurrentPageIndex == before) OnScrollSelection?.Invoke(this, new(index - before));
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
            if (filled)
            {
                UpdateDelegate?.Invoke(views[i], list[number], i);
                UpdateIndexPageDelegate?.Invoke(views[i], list[number], i, index);
            }
            else ResetDelegate?.Invoke(views[i], i);
        }
    }

    private void Repage(int page)
    {
        list.SelectedPageIndex = Math.Min(page, list.PageCount - 1);
        if (IsShown) config.UpdateDataProvider(this);
        OnSubsetChanged?.Invoke(this, EventArgs.Empty);
    }

    private void Step(int way, EventHandler? taken)
    {
        var before = CurrentPageIndex;
        CurrentPageIndex += way;
        if (CurrentPageIndex == before) OnScrollSelection?.Invoke(this, new(way));
        taken?.Invoke(this, EventArgs.Empty);
    }

    /// <summary>Takes over the views that stand on the page already, also those of another provider.</summary>
    private List<TView> ViewsOn(SceneObject page)
    {
        if (!pages.TryGetValue(page, out var views)) pages[page] = views = [];
        while (views.Count < Math.Max(list.ItemsPerPage, page.Children.Count))
        {
            var view = views.Count < page.Children.Count ? page.Children[views.Count] : config.Prefab!.Create(page);
            views.Add(view.Find<TView>()!);
            AddDelegate?.Invoke(views[^1], views.Count - 1);
        }
        return views;
    }
}
