/*
 * Tells whoever handles the message which type of window has closed.
 */
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Windows;

/// <summary>A window has closed.</summary>
public sealed class WindowClosedMessage(object sender, Type windowType) : MessageBase(sender)
{
    public Type WindowType => windowType;
}
