using Halvorn.Engine.Canvas.Widgets;

namespace Halvorn.Fennic.Ui.Kit.Lists;

/// <summary>A dot for each page of a list, which leads there. A <see cref="SwipeListPager"/> has one between its arrows.</summary>
public class SwipeListNavBar : PagerDots
{
    public SwipeListNavBar() => Changed += () => List?.DataProvider?.JumpToPage(Page);

    public SwipeListConfig? List
    {
        get;
        set
        {
            if (field == value) return;
            field?.PagesChanged -= UpdateNavBar;
            field = value;
            field?.PagesChanged += UpdateNavBar;
            UpdateNavBar();
        }
    }

    /// <summary>It shows a dot even for a list that has only one page.</summary>
    public bool DontDisable { get; set; }

    public void UpdateNavBar()
    {
        var pages = List?.PageCount ?? 0;
        (Count, Page) = (pages > 1 ? pages : DontDisable ? 1 : 0, List?.Page ?? 0);
    }

    protected override void OnDestroy()
    {
        List = null;
        base.OnDestroy();
    }
}
