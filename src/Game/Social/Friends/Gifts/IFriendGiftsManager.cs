using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Social.Friends.Gifts;

/// <summary>Knows what friends have sent the player, and the presents that he may choose from.</summary>
public interface IFriendGiftsManager
{
    /// <summary>One entry a friend, until he takes them.</summary>
    IReadOnlyList<VOFriendGiftList> ReceivedGifts { get; }

    /// <summary>How many friends have sent something.</summary>
    int NumberOfPendingGifts { get; }

    /// <summary>The player may choose another present, and is asked.</summary>
    /// <param name="selection">What he may choose from.</param>
    /// <param name="flags">Without <see cref="PopupFlag.NotDefaultInputMode"/>, he is asked in a free moment.</param>
    void AddNewGiftSelection(VOFriendGiftSelection selection, PopupFlag flags = PopupFlag.Default);

    /// <summary>Takes one of the presents. Nothing happens if he has chosen already.</summary>
    void ChooseFriendGift(VOFriendGiftSelection selection, string productId);

    /// <summary>Takes what this friend has sent, or all of them.</summary>
    void CollectFriendGifts(IFriend? friend);

    bool FriendHasGift(IFriend friend);

    /// <summary>Shows what this friend has sent. The player takes it by closing the popup.</summary>
    void CollectGiftsOfFriend(IFriend friend);

    /// <summary>The popup in which he takes what all of them have sent.</summary>
    NotificationConfig GetCollectNotificationConfig();
}
