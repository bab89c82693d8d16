using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Popups;

/// <summary>Something is in the way of all popups that lack a flag, or is no longer.</summary>
public sealed class SetPopupManagerFlagMessage(object sender, PopupFlag flag, bool enableFlag) : MessageBase(sender)
{
    public PopupFlag Flag => flag;
    public bool EnableFlag => enableFlag;
}
