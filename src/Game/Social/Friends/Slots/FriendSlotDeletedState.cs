/*
 * Shows a removed friend's place with the date on which it becomes free, and passes clicks on to
 * FriendViewModel, which tells the time left.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Rules.Friends;

namespace Halvorn.Fennic.Social.Friends.Slots;

/// <summary>The place of somebody who was removed. It stays taken for a day.</summary>
public sealed class FriendSlotDeletedState : FriendSlotStateView
{
    public Text Info = null!;

    [Operation]
    public void OnClick() => Object.Call(nameof(FriendViewModel.OnDeletedFriendClicked));

    protected override bool Shows(FriendState state) => state == FriendState.Deleted;

    /// <summary>
    /// The text takes FreeAt, the removal plus the waiting time, not the removal itself. FreeAt is
    /// null without a removal date.
    /// </summary>
    protected override void Refresh(IFriend friend) => Info.Content = Loca.Get(
        "friend_request_friend_deleted", "delete_date", DateUtils.LocalDateOnlyString(friend.Relation.FreeAt!));
}
