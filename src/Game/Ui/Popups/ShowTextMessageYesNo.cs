using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Prices;

namespace Halvorn.Fennic.Ui.Popups;

/// <summary>Asks the player something.</summary>
public sealed class ShowTextMessageYesNo(
    object sender, string text, string title, string icon, NotificationDelegate yesDelegate,
    IReadOnlyList<IBasePrice>? prices = null, bool checkForSufficientBalance = false, NotificationDelegate? closeDelegate = null)
    : ShowPopupMessage(
        sender, typeof(StandardNotification),
        [new(Loca.Get("alert_button_yes"), yesDelegate), new(Loca.Get("alert_button_no"), null)],
        new StandardNotificationData(checkForSufficientBalance)
        {
            Title = title, Content = text, Icon = icon, Prices = prices ?? [], OnClose = closeDelegate,
        });
