using Halvorn.Core.Messages;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Guidance.Tips;

/// <summary>A tip is to be shown in a popup, after those that were asked for earlier.</summary>
public sealed class ShowTipMessage(
    object sender, string tipId, NotificationDelegate? onClose = null, PopupFlag additionalPopupFlags = PopupFlag.NotDefaultInputMode)
    : MessageBase(sender)
{
    public string TipId => tipId;
    public NotificationDelegate? OnClose { get; set; } = onClose;

    /// <summary>They count only if no other tip waits behind this one.</summary>
    public PopupFlag AdditionalPopupFlags { get; set; } = additionalPopupFlags;
}
