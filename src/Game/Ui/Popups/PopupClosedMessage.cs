using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Popups;

/// <summary>A popup has left the screen.</summary>
public sealed class PopupClosedMessage(object sender, Type popupType) : MessageBase(sender)
{
    public Type PopupType => popupType;
}
