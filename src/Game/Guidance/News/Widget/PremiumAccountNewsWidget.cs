/*
 * Offers the daily bonus of an enabled premium account; a click hides the line and then opens the
 * account's main window.
 */
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Progress.PremiumAccount;

namespace Halvorn.Fennic.Guidance.News.Widget;

/// <summary>Today's presents of the premium account wait.</summary>
public sealed class PremiumAccountNewsWidget : NewsWidget
{
    private IPremiumAccountManager? Manager => Services.GetService<IPremiumAccountManager>();

    [Operation]
    public void OnClick()
    {
        Show(false);
        Manager!.ShowMainWindow();
    }

    /// <summary>
    /// Level 0 brings no news, even with a bonus to collect.
    /// </summary>
    protected override bool HasNews() => Manager is { IsAccountEnabled: true } manager
        && manager.GetPremiumAccount() is { DailyBonusCollectable: true, CurrentLevel: not 0 };
}
