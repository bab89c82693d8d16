using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Social.Friends.Gifts;

/// <summary>What the player may choose from. The same choice isn't offered twice.</summary>
public sealed class ChooseFriendGiftNotificationData : BaseNotificationData
{
    public required VOFriendGiftSelection Selection { get; init; }
    public override PopupFlag DefaultPopupsFlags => AdditionalFlags;
    public override WindowMode WindowMode => WindowMode.ShowOverlay;

    public override bool Equals(INotificationData other) =>
        base.Equals(other) && ((ChooseFriendGiftNotificationData)other).Selection == Selection;
}
