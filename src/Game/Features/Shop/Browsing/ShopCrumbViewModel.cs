using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;

namespace Halvorn.Fennic.Features.Shop.Browsing;

/// <summary>One step of the way into the shop. A click calls "OnBreadCrumbClicked" above it.</summary>
public sealed class ShopCrumbViewModel : ShopCategoryViewModel
{
    public Image? Arrow;

    /// <summary>It isn't the first step.</summary>
    public bool ShowPreArrow { get; set; }

    public override void Refresh()
    {
        base.Refresh();
        Arrow?.Object.ActiveSelf = ShowPreArrow;
    }

    [Operation]
    public override void OnClick() => Object.Call("OnBreadCrumbClicked", Button);
}
