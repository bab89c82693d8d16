using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Prices;

namespace Halvorn.Fennic.Ui.Popups;

/// <summary>Puts popups together that are shown later, or by somebody else.</summary>
public static class NotificationConfigBuilder
{
    /// <summary>The standard popup with one button that confirms.</summary>
    /// <param name="confirmationText">The key of the text on that button.</param>
    public static NotificationConfig CreatePopupNotificationConfig(
        string title, string content, NotificationDelegate? onConfirmed, IReadOnlyList<IBasePrice>? prices = null, string? icon = null,
        NotificationDelegate? onClose = null, string confirmationText = "alert_button_ok", bool showToggle = false,
        bool toggleDefaultValue = false, string toggleTitle = "") => new(
        typeof(StandardNotification), [new(Loca.Get(confirmationText), onConfirmed)],
        new StandardNotificationData(true)
        {
            Title = title, Content = content, Icon = icon, Prices = prices ?? [], OnClose = onClose,
            ToggleTitle = showToggle ? toggleTitle : null, ToggleValue = toggleDefaultValue,
        });
}
