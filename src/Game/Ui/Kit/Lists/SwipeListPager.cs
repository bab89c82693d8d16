using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;

namespace Halvorn.Fennic.Ui.Kit.Lists;

/// <summary>
/// Leads through a list by two arrows or a swipe across it, and says which page is shown: by dots, or by its number where there are many.
/// </summary>
public class SwipeListPager : Row, IDragTarget
{
    private const int MostDots = 9;

    /// <summary>More pixels than this make a swipe.</summary>
    private const float Swipe = 30;

    private readonly IconButton back = NewArrow("arrow-left");
    private readonly IconButton on = NewArrow("arrow-right");
    private readonly SwipeListNavBar dots = new() { Align = Spot.Centre };
    private readonly Text label = new() { Style = Theme.Texts.Label, At = Spot.Centre, MinSize = new(72, 0) };

    public SwipeListPager() => (Gap, Content, CatchesPointer) = (Theme.Space.Medium, Spot.Centre, true);

    public SwipeListConfig? List { get; set; }

    /// <summary>It takes no room as long as there is only one page.</summary>
    public bool Folds { get; set; }

    /// <summary>It says the number however few pages there are. More dots would push the arrow away from the pointer as pages come in.</summary>
    public bool Numbered { get; set; }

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
        (dots.List, label.Content) = (List, PageLabel);
        if (Folds) Free = count <= 1;
        label.Object.ActiveSelf = count > (Numbered ? 1 : MostDots);
        dots.Object.ActiveSelf = count > 1 && !label.Object.ActiveSelf;
    }

    public void OnDrag(Gesture gesture) { }

    public void OnEndDrag(Gesture gesture)
    {
        var way = gesture.PressPosition.X - gesture.Position.X;
        if (!gesture.Cancelled && MathF.Abs(way) > Swipe && (way > 0 ? on : back) is { Usable: true } arrow) arrow.Click();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        foreach (var part in new Element[] { back, dots, label, on }) Object.Create(part.GetType().Name).Add(part);
        back.Clicked += () => List?.DataProvider?.PreviousPage();
        on.Clicked += () => List?.DataProvider?.NextPage();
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

    private static IconButton NewArrow(string icon) => new() { Icon = icon, Size = new(Theme.Sizes.ButtonSmall), Sound = "page_turn" };

    /// <summary>An arrow that leads nowhere is not seen, but keeps its place, so that the others keep theirs.</summary>
    private static void Offer(IconButton arrow, bool useful) =>
        (arrow.Interactable, arrow.BlocksPointer, arrow.Alpha) = (useful, useful, useful ? 1 : 0);
}
