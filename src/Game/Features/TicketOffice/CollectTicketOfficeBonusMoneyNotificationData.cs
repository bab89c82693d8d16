using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.TicketOffice;

/// <summary>What a video would add to the till.</summary>
public sealed class CollectTicketOfficeBonusMoneyNotificationData : StandardNotificationData
{
    public CollectTicketOfficeBonusMoneyNotificationData(int moneyToCollect) : base(checkForSufficientBalance: false)
    {
        MoneyToCollect = moneyToCollect;
        Title = Loca.Get("popup_collect_ticket_office_money_show_video_title");
        Content = Loca.Get("popup_collect_ticket_office_money_show_video_text");
    }

    public int MoneyToCollect { get; }

    public override PopupFlag DefaultPopupsFlags => AdditionalFlags;

    /// <summary>Called once when the popup closes, unless it has been taken back by then.</summary>
    public CollectTicketOfficeBonusMoneyNotification.AbortDelegate? OnAbort { get; set; }
}
