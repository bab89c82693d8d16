/*
 * Looks up the class of a window or popup by its name and publishes the bus message that opens it.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Social.Guilds;

/// <summary>Opens windows and popups of guilds that other features bring.</summary>
internal static class GuildWindows
{
    public static void OpenWindow(this IMessageBus bus, object sender, string name, WindowMode mode = WindowMode.ShowOverlay)
    {
        // A name that KnownClasses doesn't find publishes nothing, and the caller gets no sign of
        // it.
        if (KnownClasses<BaseWindow>.Find(name) is { } window) bus.Publish(new Navigate(sender, window, mode: mode));
    }

    public static void OpenPopup(this IMessageBus bus, object sender, string name, INotificationData data)
    {
        if (KnownClasses<Ui.Kit.ViewModelBehavior>.Find(name) is { } popup) bus.Publish(new ShowPopupMessage(sender, popup, [], data));
    }
}
