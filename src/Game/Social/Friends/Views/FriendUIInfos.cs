/*
 * Adds up claimable packs, unread messages and open invitations, and writes the sum on the menu
 * item as its news. Each message about one of them leads to Show, which counts everything afresh,
 * so no running total can drift.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Features.Boosters;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Social.Friends.Invites;
using Halvorn.Fennic.Social.Friends.Messages;
using Halvorn.Fennic.Social.Friends.Points;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Social.Friends.Views;

/// <summary>Counts on the button of the menu what waits for the player at his friends: packs of cards, messages and invitations.</summary>
public sealed class FriendUIInfos : ViewModelBehavior
{
    private UnlockableButton? UnlockableButton => Object.Find<UnlockableButton>();

    protected override void OnAwake()
    {
        base.OnAwake();
        // Unlocking changes the count without any of the messages below, so it needs a listener of
        // its own.
        UnlockableButton?.OnLockedStateChanged += Show;
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<BoosterAmountChangedMessage>(_ => Show());
        ListenTo<BalanceChanged>(_ => Show());
        ListenTo<FriendInvitesReceivedMessage>(_ => Show());
        ListenTo<UnreadMessagesCountChangedMessage>(_ => Show());
        Show();
    }

    private void Show()
    {
        var friends = Services.GetService<IFriendsManager>();
        // A locked button counts nothing. Where there is no UnlockableButton at all, the sum is
        // shown.
        var count = UnlockableButton is { Unlocked: false } ? 0
            : FriendPacks.Claimable + friends.Messages.UnreadCount + friends.Invites.CurrentInvites;
        // Null instead of "0" when nothing waits.
        Object.Find<MenuItem>()!.News = count == 0 ? null : $"{count}";
    }
}
