using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Boosters.Shop;

/// <summary>Shows what lies in a pack more often now: in a row, or on pages if that is too much.</summary>
public sealed class BoostedItemsNotification : AbstractNotification<BoostedItemsNotificationData>
{
    public SwipeListConfig SwipeConfig = null!;
    public SwipeListPager SwipeListPager = null!;
    public ListConfig ListConfig = null!;

    protected override void ProcessData(BoostedItemsNotificationData data)
    {
        var paged = data.BoostedItems.Count > SwipeConfig.ItemsPerPage;
        SwipeConfig.Object.ActiveSelf = SwipeListPager.Object.ActiveSelf = paged;
        ListConfig.Object.ActiveSelf = !paged;
        if (paged) SwipeConfig.Show<IBoostedItem, ProductViewModel>(data.BoostedItems, Show);
        else ListConfig.Show<IBoostedItem, ProductViewModel>(data.BoostedItems, Show);
    }

    private static void Show(ProductViewModel view, IBoostedItem item) => view.Template = item.ItemTemplate;
}
