using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Stores.Tills;

namespace Halvorn.Fennic.Features.TicketOffice;

/// <summary>The menu of the ticket office, with what is in its till.</summary>
public class TicketOfficeContextMenu : TillContextMenu
{
    public Text? Subtitle;

    public override void Init()
    {
        base.Init();
        var till = DataProvider.Data.TicketOfficeInfo!;
        Subtitle?.Content = Loca.Get("ticket_office_balance");
        ShowTill(till.Money, till.MaxMoney);
    }
}
