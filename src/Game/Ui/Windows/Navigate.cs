using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Windows;

/// <summary>Opens or closes a window, named by its class.</summary>
public sealed class Navigate(object sender, Type screenType, NavigateAction action, WindowMode mode = WindowMode.ShowOverlay)
    : MessageBase(sender)
{
    public Type ScreenType => screenType;
    public NavigateAction Action { get; set; } = action;
    public WindowMode Mode => mode;
}
