using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Social.Guilds;

/// <summary>Questions and warnings of guilds. Title and text are found by one stem: "x_title" and "x_text".</summary>
public static class GuildPopups
{
    /// <param name="bus">Where the popup is shown.</param>
    /// <param name="sender">Who asks.</param>
    /// <param name="stem">Of title and text.</param>
    /// <param name="icon">Stands above the question.</param>
    /// <param name="yes">What happens then. A no only closes the popup.</param>
    /// <param name="tokens">Names and values for the text.</param>
    public static void Ask(
        this IMessageBus bus, object sender, string stem, string icon, Action yes, params IReadOnlyList<string> tokens) =>
        bus.Show(new ShowTextMessageYesNo(
            sender, Loca.Get($"{stem}_text", tokens), Loca.Get($"{stem}_title"), icon, _ => yes()));

    public static void Warn(this IMessageBus bus, object sender, string stem, params IReadOnlyList<NotificationButton> buttons) =>
        bus.Show(new ShowTextMessage(
            sender, Loca.Get($"{stem}_text"), Loca.Get($"{stem}_title"), "icon_attention", buttons.Count == 0 ? null : buttons));
}
