using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Ui.Popups;

/// <summary>What the popup shows that most features use.</summary>
/// <param name="checkForSufficientBalance">Prices that the player can't pay are marked.</param>
public class StandardNotificationData(bool checkForSufficientBalance) : BaseNotificationData
{
    public bool CheckForSufficientBalance => checkForSufficientBalance;
    public string? SubTitle { get; set; }
    public string? Icon { get; set; }
    public IReadOnlyList<IBasePrice> Prices { get; set; } = [];

    /// <summary>The words beside a toggle; without them there is none.</summary>
    public string? ToggleTitle { get; set; }

    public bool ToggleValue { get; set; }
    public override WindowMode WindowMode => WindowMode.ShowOverlay;
}
