using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;

namespace Marvet.Core.Ui;

/// <summary>Leads a swipe list by buttons, and shows by dots which of its pages is seen. Whatever isn't set isn't needed.</summary>
public class SwipeListController : Component
{
    private EndlessSwipeList? list;

    public enum SLScrollMode { Page = 0, Item = 1 }

    /// <summary>The list that it leads from the beginning.</summary>
    public EndlessSwipeList? SwipeList { get; set; }

    public SLScrollMode ScrollMode { get; set; }

    public Control? BtnPageLeft { get; init; }
    public Control? BtnPageRight { get; init; }
    public Control? BtnPageFirst { get; init; }
    public Control? BtnPageLast { get; init; }
    public SceneObject? BtnPageLeftContainer { get; set; }
    public SceneObject? BtnPageRightContainer { get; set; }
    public PagerDots? PageMarkers { get; set; }
    public int DotDistance { get; set; } = 50;

    /// <summary>Buttons that lead nowhere disappear.</summary>
    public bool RemoveInactiveButtons { get; set; } = true;

    /// <summary>The same for those to the first and the last.</summary>
    public bool RemoveInactiveMinMaxButtons { get; set; } = true;

    /// <summary>What holds the buttons disappears while all items are seen at once.</summary>
    public bool RemoveInactiveButtonContainers { get; set; }

    private bool ByItem => ScrollMode is SLScrollMode.Item;
    private int Current => (ByItem ? list?.Item : list?.Page) ?? 0;
    private int Count => (ByItem ? list?.ItemCount : list?.PageCount) ?? 0;

    /// <summary>Takes up a list, and the dots that are set now.</summary>
    public void Init(EndlessSwipeList swipeList)
    {
        PageMarkers?.Changed -= OnDotChosen;
        PageMarkers?.Changed += OnDotChosen;
        ChangeList(swipeList);
    }

    /// <summary>The same buttons and dots lead another list from now on.</summary>
    public void ChangeList(EndlessSwipeList swipeList)
    {
        list = swipeList;
        UpdateController();
    }

    /// <summary>Fits dots and buttons to the list, as it does late in each frame.</summary>
    public void UpdateController()
    {
        if (list is null) return;
        if (PageMarkers is { } dots) (dots.Count, dots.Page, dots.Step) = (list.PageCount, list.Page, DotDistance);
        if (list.Endless) return;
        var last = ByItem ? list.ItemCount - list.ItemsPerPage : list.PageCount - 1;
        Offer(BtnPageLeft, Current > 0, RemoveInactiveButtons);
        Offer(BtnPageRight, Current < last, RemoveInactiveButtons);
        Offer(BtnPageFirst, Current > 0, RemoveInactiveMinMaxButtons);
        Offer(BtnPageLast, Current < last, RemoveInactiveMinMaxButtons);
        var contained = list.ItemsPerPage < list.ItemCount || !RemoveInactiveButtonContainers;
        BtnPageLeftContainer?.ActiveSelf = contained;
        BtnPageRightContainer?.ActiveSelf = contained;
    }

    public void OnMovePageLeft() => Goto(ValidateDirection(Current, -1, Count));
    public void OnMovePageRight() => Goto(ValidateDirection(Current, 1, Count));
    public void OnMovePageFirst() => Goto(0);
    public void OnMovePageLast() => Goto(Count - 1);

    /// <summary>Where a step leads: never beyond the ends, if the list has any.</summary>
    public int ValidateDirection(int current, int direction, int max) =>
        list is { Endless: true } ? current + direction : Math.Clamp(current + direction, 0, Math.Max(max - 1, 0));

    protected override void OnCreate()
    {
        BtnPageLeft?.Clicked += OnMovePageLeft;
        BtnPageRight?.Clicked += OnMovePageRight;
        BtnPageFirst?.Clicked += OnMovePageFirst;
        BtnPageLast?.Clicked += OnMovePageLast;
        if (SwipeList is not null) Init(SwipeList);
    }

    protected override void OnLateUpdate(float seconds) => UpdateController();

    private static void Offer(Control? button, bool useful, bool remove)
    {
        if (button is null) return;
        button.Interactable = useful;
        button.Object.ActiveSelf = useful || !remove;
    }

    private void OnDotChosen() => list?.GotoPage(PageMarkers!.Page);

    private void Goto(int target)
    {
        if (list is not { ItemCount: > 0 }) return;
        if (ByItem) list.GotoItem(target);
        else list.GotoPage(target);
    }
}
