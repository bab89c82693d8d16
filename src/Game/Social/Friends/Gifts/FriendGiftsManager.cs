/*
 * Keeps the gifts that friend news have brought until the player takes them, and opens the popups
 * for taking gifts and for choosing one. News fill receivedGifts; CollectFriendGifts empties it
 * again and marks the friend in beingTaken until its command reports back. Selections are kept in
 * FriendsInfo.PendingFriendGifts instead, and only one that is still there can be answered.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Social.Friends.Gifts;

/// <inheritdoc cref="IFriendGiftsManager"/>
public sealed class FriendGiftsManager(IMessageBus bus, IFriendsManager friends) : IFriendGiftsManager
{
    private readonly List<VOFriendGiftList> receivedGifts = [];

    /// <summary>Whose presents the server has yet to hand over, none for everybody's. News on their way still tell of them.</summary>
    private readonly List<IFriend?> beingTaken = [];

    public IReadOnlyList<VOFriendGiftList> ReceivedGifts => receivedGifts;
    public int NumberOfPendingGifts => receivedGifts.Count;

    public void Initialize()
    {
        receivedGifts.Clear();
        beingTaken.Clear();
    }

    public void DeInitialize() { }

    /// <summary>What has come since the last news. A friend may have sent several things at once.</summary>
    public void FriendNewsReceived(GetFriendNewsResponse news)
    {
        // Holds only what was there before this news, so two entries of one friendship in the same
        // news both get in, while later news add nothing for it until they are taken.
        var known = receivedGifts.Select(static gift => gift.InviteId).ToHashSet();
        receivedGifts.AddRange(news.ReceivedGifts.Where(gift =>
            !known.Contains(gift.InviteId) && !beingTaken.Exists(friend => IsFrom(friend, gift))));
    }

    /// <summary>The friends are known. Whoever has not chosen his presents yet is asked again.</summary>
    public void FriendInfoChanged()
    {
        foreach (var selection in friends.FriendsInfo.PendingFriendGifts) ShowNotification(selection);
    }

    public void AddNewGiftSelection(VOFriendGiftSelection selection, PopupFlag flags)
    {
        // Has to be in the list before the player is asked, because both the choice and the reroll
        // look for it there.
        friends.FriendsInfo.PendingFriendGifts.Add(selection);
        ShowNotification(selection, flags);
    }

    public void ChooseFriendGift(VOFriendGiftSelection selection, string productId)
    {
        if (friends.FriendsInfo.PendingFriendGifts.Remove(selection)) new ChooseFriendGiftCommand(selection, productId).Execute();
    }

    public void CollectFriendGifts(IFriend? friend)
    {
        receivedGifts.RemoveAll(gift => IsFrom(friend, gift));
        // Marked before the command starts. Two commands for the same friend leave two marks, and
        // each answer lifts one of them.
        beingTaken.Add(friend);
        new CollectFriendGiftCommand(friend, () => beingTaken.Remove(friend)).Execute();
    }

    public bool FriendHasGift(IFriend friend) => GiftsOf(friend).Any();

    public void CollectGiftsOfFriend(IFriend friend)
    {
        if (FriendHasGift(friend)) bus.Show(new ShowPopupMessage(this, Ask(GiftsOf(friend), friend)));
    }

    public NotificationConfig GetCollectNotificationConfig() => Ask(receivedGifts, null);

    private IEnumerable<VOFriendGiftList> GiftsOf(IFriend friend) => receivedGifts.Where(gift => IsFrom(friend, gift));

    /// <summary>
    /// No friend matches each gift, so taking everybody's clears the list and keeps out all gifts
    /// in the news until the answer is there.
    /// </summary>
    private static bool IsFrom(IFriend? friend, VOFriendGiftList gift) => friend is null || gift.InviteId == friend.InviteId;

    /// <summary>
    /// The popup gets its own copy of the gifts, since news may change receivedGifts while it is
    /// open.
    /// </summary>
    private static NotificationConfig Ask(IEnumerable<VOFriendGiftList> gifts, IFriend? friend) => new(
        typeof(FriendGiftsReceivedNotification), [new(Loca.Get("alert_button_ok"), null)],
        new FriendGiftsReceivedNotificationData { Gifts = [.. gifts], Friend = friend });

    private void ShowNotification(VOFriendGiftSelection selection, PopupFlag flags = PopupFlag.Default) => bus.Show(new ShowPopupMessage(
        this, typeof(ChooseFriendGiftNotification), null,
        new ChooseFriendGiftNotificationData { Selection = selection, AdditionalFlags = flags }));
}
