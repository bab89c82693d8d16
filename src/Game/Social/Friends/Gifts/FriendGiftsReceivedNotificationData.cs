using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Social.Friends.Gifts;

/// <summary>What the player is about to take.</summary>
public sealed class FriendGiftsReceivedNotificationData : BaseNotificationData
{
    public required IReadOnlyList<VOFriendGiftList> Gifts { get; init; }

    /// <summary>Who has sent it; none if it comes from several.</summary>
    public IFriend? Friend { get; init; }

    public override WindowMode WindowMode => WindowMode.ShowOverlay;
}
