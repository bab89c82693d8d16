/*
 * Shows an accepted friend's level, portrait and help hearts, filled in by Refresh whenever the
 * base class is given a friend in that state. Clicks on the messages are handed to FriendsWindow.
 */
using System.Globalization;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Social.Friends.Views;

namespace Halvorn.Fennic.Social.Friends.Slots;

/// <summary>The place of a friend.</summary>
public sealed class FriendSlotOccupiedState : FriendSlotStateView
{
    public Badge Level = null!;
    public Image Avatar = null!;
    public FriendStarViewModel HelpInfo = null!;

    [Operation]
    public void MessagesClicked() => Object.Call(nameof(FriendsWindow.ShowMessages), Friend);

    protected override bool Shows(FriendState state) => state == FriendState.Accepted;

    protected override void Refresh(IFriend friend)
    {
        Level.Label = friend.Level.ToString(CultureInfo.CurrentCulture);
        Avatar.ShowPortrait(friend.AvatarId);
        // Setting the friend redraws the hearts, even if it is the same friend as before.
        HelpInfo.Friend = friend;
    }
}
