/*
 * Carries the price of one place to the buying popup, which charges it per place and multiplies it
 * for the total.
 */
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Employees.StaffHouse;

/// <summary>What a place in the staff house costs.</summary>
public sealed class BuyEmployeeSlotsNotificationData : BaseNotificationData
{
    public required VOPrice BasePrice { get; init; }

    public override WindowMode WindowMode => WindowMode.ShowOverlay | WindowMode.ShowBalance;
}
