using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;

namespace Halvorn.Fennic.Ui.Kit.Lists;

/// <summary>Leads through a list by two arrows, and says which page it shows: by dots, or by its number where there are many.</summary>
public sealed class SwipeListPager : Row
{
    private const int MostDots = 9;

    private readonly IconButton back = new() { Icon = "arrow-left", Size = new(Theme.Sizes.ButtonSmall) };
    private readonly IconButton on = new() { Icon = "arrow-right", Size = new(Theme.Sizes.ButtonSmall) };
    private readonly PagerDots dots = new() { Align = Spot.Centre };
    private readonly Text label = new() { Style = Theme.Texts.Label, At = Spot.Centre, MinSize = new(72, 0) };

    public SwipeListPager() => (Gap, Content) = (Theme.Space.Medium, Spot.Centre);

    public SwipeListConfig? List { get; set; }

    /// <summary>Whether there is more in a direction, for those who fetch pages when the player gets there.</summary>
    public Func<bool>? HasNextPage { get; set; }
    public Func<bool>? HasPreviousPage { get; set; }

    /// <summary>Which page is shown, of how many.</summary>
    public string PageLabel => List is { PageCount: > 0 } list ? $"{list.Page + 1}/{list.PageCount}" : "0/0";

    /// <summary>Looks whether there is more in either direction.</summary>
    public void Refresh()
    {
        if (!Running) return;
        var (page, count) = (List?.Page ?? 0, List?.PageCount ?? 0);
        Offer(back, HasPreviousPage?.Invoke() ?? page > 0);
        Offer(on, HasNextPage?.Invoke() ?? page + 1 < count);
        (dots.Count, dots.Page, label.Content) = (count, page, PageLabel);
        dots.Object.ActiveSelf = count is > 1 and <= MostDots;
        label.Object.ActiveSelf = count > MostDots;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var part in new Element[] { back, dots, label, on }) Object.Create(part.GetType().Name).Add(part);
        back.Clicked += () => List?.DataProvider?.PreviousPage();
        on.Clicked += () => List?.DataProvider?.NextPage();
        dots.Changed += () => List?.DataProvider?.JumpToPage(dots.Page);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        List?.PagesChanged += Refresh;
        Refresh();
    }

    protected override void OnDisable()
    {
        List?.PagesChanged -= Refresh;
        base.OnDisable();
    }

    /// <summary>An arrow that leads nowhere is not seen, but keeps its place, so that the others keep theirs.</summary>
    private static void Offer(IconButton arrow, bool useful) =>
        (arrow.Interactable, arrow.BlocksPointer, arrow.Alpha) = (useful, useful, useful ? 1 : 0);
}
