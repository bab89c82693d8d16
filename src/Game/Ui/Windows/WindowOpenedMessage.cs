/*
 * Tells whoever handles the message which type of window has opened.
 */
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Windows;

/// <summary>A window has opened.</summary>
public sealed class WindowOpenedMessage(object sender, Type windowType) : MessageBase(sender)
{
    public Type WindowType => windowType;
}
