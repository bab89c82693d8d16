using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Fuel;

/// <summary>Opens the packages of fuel, with the player's balances in sight.</summary>
public class BuyFuelNotificationData : BaseNotificationData
{
    public override WindowMode WindowMode => WindowMode.ShowOverlay | WindowMode.ShowBalance;
}
