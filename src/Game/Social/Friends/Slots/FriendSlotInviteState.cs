/*
 * Shows an open invitation with its date and lets the player accept or delete it. The friend's
 * state decides between the two: FriendInvited means that the friend has asked, UserInvited that
 * the player has. The actions themselves are handed to FriendsWindow.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Social.Friends.Views;

namespace Halvorn.Fennic.Social.Friends.Slots;

/// <summary>The place of somebody who has been asked for his friendship, or asks for the player's.</summary>
public sealed class FriendSlotInviteState : FriendSlotStateView
{
    public Text Info = null!;
    public SceneObject DeleteInviteButton = null!, AcceptInviteButton = null!;

    [Operation]
    public void OnClick()
    {
        // A click on the place does the same as the visible button: it accepts the friend's
        // request or withdraws the player's own.
        if (Friend!.State == FriendState.FriendInvited) Object.Call(nameof(FriendsWindow.AcceptFriendInvite), Friend);
        else DeleteFriendInvite();
    }

    [Operation]
    public void DeleteFriendInvite() => Object.Call(nameof(FriendsWindow.DeleteInvite), Friend);

    protected override bool Shows(FriendState state) => state is FriendState.UserInvited or FriendState.FriendInvited;

    protected override void Refresh(IFriend friend)
    {
        // Exactly one button is active: accept if the friend asked, delete if the player did.
        var asked = friend.State == FriendState.FriendInvited;
        Info.Content = Loca.Get(
            asked ? "friend_request_friend_invited" : "friend_request_user_invited",
            "invite_date", DateUtils.LocalDateOnlyString(friend.Relation.Created));
        (AcceptInviteButton.ActiveSelf, DeleteInviteButton.ActiveSelf) = (asked, !asked);
    }
}
