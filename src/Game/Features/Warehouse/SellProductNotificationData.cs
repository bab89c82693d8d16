/*
 * Carries the stack to the sale popup and sets how its window is shown.
 */
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Warehouse;

/// <summary>The stack that the player may want to sell.</summary>
public sealed class SellProductNotificationData(IUserProduct product) : BaseNotificationData
{
    public IUserProduct Product => product;

    public override WindowMode WindowMode => WindowMode.ShowOverlay | WindowMode.ShowBalance;

    /// <summary>
    /// Compares the stacks by reference, so equal amounts of one product in two stacks are still
    /// different data.
    /// </summary>
    public override bool Equals(INotificationData other) => other is SellProductNotificationData data && data.Product == product;
}
