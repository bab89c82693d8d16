/*
 * Shows how many coins a video would add, and runs the OnAbort of its data when it closes. The
 * video button clears that callback beforehand, so that only a refusal collects without the bonus.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Settings;

namespace Halvorn.Fennic.Features.TicketOffice;

/// <summary>Offers more coins from the ticket office for a video.</summary>
public sealed class CollectTicketOfficeBonusMoneyNotification : AbstractNotification<CollectTicketOfficeBonusMoneyNotificationData>
{
    public Text MoneyCount = null!;
    public CheckBox DontShowAgainToggle = null!;

    public delegate void AbortDelegate();

    [Operation]
    public void AbortAndClose() => Close();

    /// <summary>However the player says no, he gets what is in the till.</summary>
    public override void Close()
    {
        if (!IsOpen) return;
        var settings = Services.GetService<ISettingsManager>();
        // The tick is saved at every close, whatever the answer was.
        settings.Settings.HideCollectTicketOfficeWatchVideoPopup = DontShowAgainToggle.On;
        settings.SaveSettings(settings.Settings);
        (var abort, Data.OnAbort) = (Data.OnAbort, null);
        // The callback was taken out of the data first, so a second Close from within it can't
        // collect twice.
        abort?.Invoke();
        base.Close();
    }

    protected override void ProcessData(CollectTicketOfficeBonusMoneyNotificationData data)
    {
        MoneyCount.Content = $"+{StringUtils.FormatNumber(data.MoneyToCollect)}";
        DontShowAgainToggle.Set(false);
    }
}
