/*
 * Opens the video offer with 2000 coins so that its picture can be taken. No OnAbort is set, so
 * closing it collects nothing.
 */
using Halvorn.Fennic.Debug.Screenshots;

namespace Halvorn.Fennic.Features.TicketOffice;

/// <summary>Shows the offer of a video for its picture.</summary>
internal sealed class TicketOfficeScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        Popup<CollectTicketOfficeBonusMoneyNotification>(
            static () => new CollectTicketOfficeBonusMoneyNotificationData(2000), "popup_button_collect_ticket_office_money_show_video"),
    ];
}
