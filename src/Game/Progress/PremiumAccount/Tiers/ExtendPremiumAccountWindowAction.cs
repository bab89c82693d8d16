using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Progress.PremiumAccount.Tiers;

/// <summary>Says what follows when the window has closed, and for which voucher it opens.</summary>
public sealed class ExtendPremiumAccountWindowAction(Action onClosed, string? voucher) : BaseWindowAction
{
    public Action OnExtendPremiumAccountWindowClosed => onClosed;
    public string? Voucher => voucher;
}
