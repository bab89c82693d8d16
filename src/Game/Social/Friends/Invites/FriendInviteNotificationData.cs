using Halvorn.Core.Service;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Popups.Backend;

namespace Halvorn.Fennic.Social.Friends.Invites;

/// <summary>An invitation for a popup that the server asks for.</summary>
public class FriendInviteNotificationData : BackendNotificationData
{
    public required MongoId InviteId { get; init; }

    /// <summary>For the button of who doesn't want it.</summary>
    public void Decline(INotification popup) => ServiceLocator.GetService<FriendsService>().DeleteInvite(InviteId, FriendState.FriendInvited);
}
