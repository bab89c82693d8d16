using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Popups;

/// <summary>A popup has come into sight.</summary>
public sealed class PopupOpenedMessage(object sender, Type popupType) : MessageBase(sender)
{
    public Type PopupType => popupType;
}
