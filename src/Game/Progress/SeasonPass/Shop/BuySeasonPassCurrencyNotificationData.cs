using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.SeasonPass.Shop;

/// <summary>The player is to choose a package of points.</summary>
public sealed class BuySeasonPassCurrencyNotificationData : BaseNotificationData
{
    public override WindowMode WindowMode => WindowMode.ShowOverlay | WindowMode.ShowBalance;
}
