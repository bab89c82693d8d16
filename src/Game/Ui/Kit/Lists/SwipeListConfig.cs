using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;

namespace Halvorn.Fennic.Ui.Kit.Lists;

/// <summary>
/// A list of any length that shows its things page by page. A <see cref="SwipeListPager"/> or a scroll bar leads through it too, wherever
/// that stands in the window.
/// </summary>
public sealed class SwipeListConfig : WrappedScrollView
{
    /// <summary>Another page is chosen, or there are other pages.</summary>
    public event Action? PagesChanged;

    /// <summary>What a view is made of.</summary>
    public Template? Prefab { get; set; }

    public int ItemsPerPage { get; set => Change(ref field, value); } = 1;

    /// <summary>How many views stand side by side.</summary>
    public int Columns { get; set => Change(ref field, value); } = 1;

    /// <summary>The size of a view; not a number: its share of the page.</summary>
    public Vector2 CellSize { get; set => Change(ref field, value); } = new(float.NaN);

    /// <summary>Between views side by side, and between lines.</summary>
    public Vector2 Spacing { get; set => Change(ref field, value); } = new(16);

    /// <summary>Where views stand that don't fill their line or page.</summary>
    public Spot Content { get; set => Change(ref field, value); } = Spot.TopLeft;

    /// <summary>Where a page has room for more, the places are seen.</summary>
    public bool ShowsPlaces { get; set => Change(ref field, value); }

    /// <summary>What it shows.</summary>
    public ISwipeListContentProvider? DataProvider { get; private set; }

    /// <summary>At how many pages it can rest.</summary>
    public int PageCount => Math.Max(0, (DataProvider?.PageCount ?? 0) - Seen + 1);

    private int Lines => (ItemsPerPage + Columns - 1) / Columns;

    /// <summary>Shows these things, each in a view of its own.</summary>
    /// <param name="reset">Shows that there is nothing in a view. Without it, such a view is hidden.</param>
    /// <param name="keepPage">The player stays on his page; otherwise it begins with the first.</param>
    public SwipeListContentProvider<TView, TItem> Show<TItem, TView>(
        IEnumerable<TItem> items, Action<TView, TItem> show, Action<TView>? reset = null, bool keepPage = false) where TView : Component
    {
        var bound = DataProvider as SwipeListContentProvider<TView, TItem> ?? new(this, fill: reset is not null);
        bound.UpdateDelegate = (view, item, _) => show(view, item);
        bound.ResetDelegate = reset is null ? null : (view, _) => reset(view);
        bound.UpdateData(items, keepPage);
        if (DataProvider != bound) UpdateDataProvider(bound);
        return bound;
    }

    /// <summary>Shows what a provider has.</summary>
    /// <param name="jumpedPageIndex">Above 0, the page to begin with.</param>
    public void UpdateDataProvider(ISwipeListContentProvider data, int jumpedPageIndex = -1)
    {
        if (jumpedPageIndex > 0) data.CurrentPageIndex = jumpedPageIndex;
        if (DataProvider != data)
        {
            DataProvider?.OnSubsetChanged -= Follow;
            DataProvider = data;
            data.OnSubsetChanged += Follow;
        }
        var before = Page;
        ShowPages();
        // Who is on his way to a page still arrives there when more comes in behind it.
        if (Page != before) StopMovement();
        PagesChanged?.Invoke();
    }

    /// <summary>Where the chosen page is shown.</summary>
    public SceneObject? GetCurrentVisiblePage()
    {
        LayoutNow();
        return PlaceOf(Page);
    }

    protected override Extent MeasureWidth() => Room(Columns, CellSize.X, Spacing.X);

    protected override Extent MeasureHeight(float width) => Room(Lines, CellSize.Y, Spacing.Y);

    protected override SceneObject MakePlace() => Object.Create("Page").Add<Grid>().Object;

    protected override void OnTurned() => DataProvider?.CurrentPageIndex = Page;

    private static Extent Room(int cells, float size, float gap) =>
        float.IsNaN(size) ? Extent.None : Extent.Fixed(cells * (size + gap) - gap);

    private void Follow(object? sender, EventArgs done)
    {
        if (DataProvider!.CurrentPageIndex >= Count || DataProvider.PageCount != Count) ShowPages();
        else Page = DataProvider.CurrentPageIndex;
        // It may have been sent farther than it goes.
        DataProvider.CurrentPageIndex = Page;
        PagesChanged?.Invoke();
    }

    /// <summary>There is always one page, and one behind the last while that is chosen.</summary>
    private void ShowPages()
    {
        Show(Math.Max(DataProvider!.PageCount, DataProvider.CurrentPageIndex + 1), FillPage);
        Page = DataProvider.CurrentPageIndex;
    }

    private void FillPage(SceneObject page, int index)
    {
        var grid = page.Find<Grid>()!;
        (grid.Columns, grid.Lines, grid.Cell) = (Columns, Lines, CellSize);
        (grid.Gap, grid.LineGap, grid.Content, grid.ShowsPlaces) = (Spacing.X, Spacing.Y, Content, ShowsPlaces);
        DataProvider!.UpdatePageContent(page, index);
    }
}
