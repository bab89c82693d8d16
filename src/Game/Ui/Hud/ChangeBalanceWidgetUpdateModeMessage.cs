using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Hud;

/// <summary>Lets the shown balances and the level bar stand still while a gain is on its way to them, and catch up when every sender is done.</summary>
public sealed class ChangeBalanceWidgetUpdateModeMessage(object sender, bool ignoreBalanceChanges) : MessageBase(sender)
{
    public bool IgnoreBalanceChanges => ignoreBalanceChanges;
}
