using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Popups;

/// <summary>How popups are published: the bus goes by the type that the publisher names, and each kind of them is awaited as a popup.</summary>
public static class PopupBus
{
    public static void Show(this IMessageBus bus, ShowPopupMessage popup) => bus.Publish(popup);
}
