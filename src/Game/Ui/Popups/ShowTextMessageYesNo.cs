using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Prices;

namespace Halvorn.Fennic.Ui.Popups;

/// <summary>Asks the player something. Who closes the popup without an answer has said neither yes nor no.</summary>
public sealed class ShowTextMessageYesNo(
    object sender, string text, string title, string icon, NotificationDelegate yesDelegate, NotificationDelegate? noDelegate,
    IReadOnlyList<IBasePrice>? prices = null, bool checkForSufficientBalance = false, NotificationDelegate? closeDelegate = null)
    : ShowPopupMessage(
        sender, typeof(StandardNotification),
        [new(Loca.Get("alert_button_yes"), yesDelegate), new(Loca.Get("alert_button_no"), noDelegate)],
        new StandardNotificationData(checkForSufficientBalance)
        {
            Title = title, Content = text, Icon = icon, Prices = prices ?? [], OnClose = closeDelegate,
        })
{
    /// <summary>A no only closes the popup.</summary>
    public ShowTextMessageYesNo(
        object sender, string text, string title, string icon, NotificationDelegate yesDelegate,
        IReadOnlyList<IBasePrice>? prices = null, bool checkForSufficientBalance = false, NotificationDelegate? closeDelegate = null)
        : this(sender, text, title, icon, yesDelegate, noDelegate: null, prices, checkForSufficientBalance, closeDelegate) { }
}
