using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;

namespace Marvet.Core.Ui;

/// <summary>Leads a swipe list by buttons, and shows by dots which of its pages is seen. Whatever isn't set isn't needed.</summary>
public sealed class SwipeListController : Component
{
    public enum SLScrollMode { Page = 0, Item = 1 }

    public required EndlessSwipeList SwipeList { get; set; }
    public SLScrollMode ScrollMode { get; set; }

    public Control? BtnPageLeft { get; init; }
    public Control? BtnPageRight { get; init; }
    public Control? BtnPageFirst { get; init; }
    public Control? BtnPageLast { get; init; }
    public PagerDots? PageMarkers { get; init; }

    /// <summary>Buttons that lead nowhere disappear.</summary>
    public bool RemoveInactiveButtons { get; set; } = true;

    /// <summary>The same for those to the first and the last.</summary>
    public bool RemoveInactiveMinMaxButtons { get; set; } = true;

    private int Current => ScrollMode is SLScrollMode.Item ? SwipeList.Item : SwipeList.Page;
    private int Count => ScrollMode is SLScrollMode.Item ? SwipeList.ItemCount : SwipeList.PageCount;

    protected override void OnCreate()
    {
        BtnPageLeft?.Clicked += () => Step(-1);
        BtnPageRight?.Clicked += () => Step(1);
        BtnPageFirst?.Clicked += () => Goto(0);
        BtnPageLast?.Clicked += () => Goto(Count - 1);
        PageMarkers?.Changed += () => SwipeList.GotoPage(PageMarkers.Page);
    }

    protected override void OnLateUpdate(float seconds)
    {
        if (PageMarkers is { } dots) (dots.Count, dots.Page) = (SwipeList.PageCount, SwipeList.Page);
        if (SwipeList.Endless) return;
        var last = ScrollMode is SLScrollMode.Item ? SwipeList.ItemCount - SwipeList.ItemsPerPage : SwipeList.PageCount - 1;
        Offer(BtnPageLeft, Current > 0, RemoveInactiveButtons);
        Offer(BtnPageRight, Current < last, RemoveInactiveButtons);
        Offer(BtnPageFirst, Current > 0, RemoveInactiveMinMaxButtons);
        Offer(BtnPageLast, Current < last, RemoveInactiveMinMaxButtons);
    }

    private static void Offer(Control? button, bool useful, bool remove)
    {
        if (button is null) return;
        button.Interactable = useful;
        button.Object.ActiveSelf = useful || !remove;
    }

    private void Step(int direction)
    {
        var target = Current + direction;
        Goto(SwipeList.Endless ? target : Math.Clamp(target, 0, Count - 1));
    }

    private void Goto(int target)
    {
        if (ScrollMode is SLScrollMode.Item) SwipeList.GotoItem(target);
        else SwipeList.GotoPage(target);
    }
}
