/*
 * Hands the park object to the sell popup and has the balance shown with it, over an overlay.
 */
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Shop.Selling;

/// <summary>The thing in the park that the player may want to sell.</summary>
public sealed class SellItemFromParkNotificationData(ParkObjectDataProvider dataProvider)
    : StandardNotificationData(checkForSufficientBalance: true)
{
    public ParkObjectDataProvider DataProvider => dataProvider;

    public override WindowMode WindowMode => WindowMode.ShowOverlay | WindowMode.ShowBalance;

    /// <summary>
    /// Two requests are equal when they hold the same provider, so separately created data for one
    /// thing counts as one.
    /// </summary>
    public override bool Equals(INotificationData other) =>
        other is SellItemFromParkNotificationData data && data.DataProvider == dataProvider;
}
