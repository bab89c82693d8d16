using Halvorn.Engine.Scene;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Fennic.Guidance.Tips;

/// <summary>The pages of a tip, in its popup and in the window of tips.</summary>
public class TipPopUp : Component
{
    public SwipeListConfig SwipeListConfig = null!;
    public SwipeListPager Pager = null!;

    public bool IsOnLastPage => SwipeListConfig.Page >= SwipeListConfig.PageCount - 1;

    public void Show(ITip tip)
    {
        Pager.Object.ActiveSelf = tip.Steps.Count > 1;
        SwipeListConfig.Show(tip.Steps, static (TipViewModel page, VOTipStep step) => page.Step = step);
    }
}
