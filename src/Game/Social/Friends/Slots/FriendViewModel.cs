using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Social.Friends.Views;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Social.Friends.Slots;

/// <summary>A place for a friend: free, to be bought, or taken by a friend, an invitation or somebody who was removed.</summary>
public class FriendViewModel : ViewModelBehavior
{
    public SceneObject EmptyState = null!;
    public FriendSlotInviteState InviteState = null!;
    public FriendSlotOccupiedState OccupiedState = null!;
    public FriendSlotLockedState LockedState = null!;
    public FriendSlotDeletedState DeletedState = null!;
    public SceneObject NewsIcon = null!;

    public FriendSlot FriendSlot
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    } = new(FriendSlotState.Closed, null);

    /// <summary>Of one more place.</summary>
    public IPrice? UnlockPrice { get; set; }

    /// <summary>He has written something that the player hasn't read.</summary>
    public bool HasUnreadMessages
    {
        get;
        set
        {
            field = value;
            NewsIcon.ActiveSelf = value;
        }
    }

    public virtual void Refresh()
    {
        EmptyState.ActiveSelf = FriendSlot.State == FriendSlotState.Open;
        (InviteState.Friend, OccupiedState.Friend, DeletedState.Friend) = (FriendSlot.Friend, FriendSlot.Friend, FriendSlot.Friend);
        LockedState.Show(FriendSlot, UnlockPrice);
        NewsIcon.ActiveSelf = HasUnreadMessages;
    }

    [Operation]
    public void OnClick() => Object.Call(nameof(FriendsWindow.OnSlotClicked), this);

    /// <summary>Says when the place is free again.</summary>
    [Operation]
    public void OnDeletedFriendClicked()
    {
        if (FriendSlot.Friend?.Relation.FreeAt is not { } free) return;
        Bus.Show(new ShowTextMessage(
            this, Loca.Get("popup_friend_deleted_content", "unlockTime", DateUtils.timeSpanString(free.GetRemainingSeconds())),
            Loca.Get("popup_friend_deleted_title"), "icon_info", []));
    }
}
