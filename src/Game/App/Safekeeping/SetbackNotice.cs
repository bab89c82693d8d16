/*
 * Builds the popups that report lost or restored data. Both entry points choose a text key and
 * pass it to Notice, which only returns the message, so the caller has to show it.
 */
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Rules.Safekeeping;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.App.Safekeeping;

/// <summary>Tells the player what a damaged file has cost him, before he sees it for himself.</summary>
internal static class SetbackNotice
{
    public static ShowPopupMessage For(object sender, Setback setback) =>
        Notice(sender, setback == Setback.WholeZoo ? "popup_zoo_lost" : "popup_zoo_restored");

    public static ShowPopupMessage ForLostLogin(object sender) => Notice(sender, "popup_login_lost");

    /// <summary>
    /// The key is a stem: "popup_zoo_lost" is looked up as "popup_zoo_lost_title" and
    /// "popup_zoo_lost_content".
    /// </summary>
    private static ShowPopupMessage Notice(object sender, string key) =>
        new(sender, typeof(StandardNotification), [new(Loca.Get("alert_button_ok"), null)], new StandardNotificationData(false)
        {
            Title = Loca.Get($"{key}_title"), Content = Loca.Get($"{key}_content"), Icon = Icons.ATTENTION,
            AdditionalFlags = PopupFlag.LoadingScreen,
        });
}
