using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Social.Friends.Gifts;

/// <inheritdoc cref="IFriendGiftsManager"/>
public class FriendGiftsManager : IFriendGiftsManager
{
    private readonly List<VOFriendGiftList> receivedGifts = [];

    public int NumberOfPendingGifts => receivedGifts.Count;

    public NotificationConfig GetCollectNotificationConfig() => throw new NotSupportedException();

    public void Initialize() => receivedGifts.Clear();

    public void DeInitialize() { }

    /// <summary>The list of friends has been loaded.</summary>
    public void FriendInfoChanged() { }

    public void FriendNewsReceived(GetFriendNewsResponse news) =>
        receivedGifts.AddRange(news.ReceivedGifts.Where(gift => !receivedGifts.Exists(known => known.InviteId == gift.InviteId)).ToList());
}
