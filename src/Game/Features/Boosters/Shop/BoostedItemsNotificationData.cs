using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Boosters.Shop;

/// <summary>The products that lie in a pack more often now.</summary>
public sealed class BoostedItemsNotificationData(IReadOnlyList<IBoostedItem> boostedItems) : BaseNotificationData
{
    public IReadOnlyList<IBoostedItem> BoostedItems => boostedItems;

    public override WindowMode WindowMode => WindowMode.ShowOverlay;
}
