using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Social.Friends.Invites;

/// <summary>A question about a friend, with his figure.</summary>
public class FriendNotificationData() : StandardNotificationData(true)
{
    public required IFriend Friend { get; init; }
}
