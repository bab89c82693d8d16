using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.PremiumAccount.Tiers;

/// <summary>Says what follows when the window has closed.</summary>
public sealed class ExtendPremiumAccountWindowAction(Action onClosed) : BaseWindowAction
{
    public Action OnExtendPremiumAccountWindowClosed => onClosed;
}
