/*
 * Runs the friends window: slots on one side, FriendDetails on the other. Init shows the waiting
 * sign, LateInit asks the manager for the relations, and the FriendsChangedMessage brings the list
 * that is sorted, laid out in slots and searched for the friend to show. Most other messages only
 * ask for another refresh. Clicks go to the manager's services or, where they cost something,
 * through a confirmation popup to the payment manager. Every choice of a friend ends in Select,
 * whose assignment makes the details redraw themselves.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Boosters.CardGame;
using Halvorn.Fennic.Features.Shop.Browsing;
using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Social.Friends.Invites;
using Halvorn.Fennic.Social.Friends.Messages;
using Halvorn.Fennic.Social.Friends.Points;
using Halvorn.Fennic.Social.Friends.Recruiting;
using Halvorn.Fennic.Social.Friends.Slots;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Settings;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Social.Friends.Views;

/// <summary>The places for friends on its left, and on its right the friend who is chosen. Only who has a name of his own gets in.</summary>
public sealed class FriendsWindow : BaseWindow<FriendsWindowAction>
{
    private IFriendsManager manager = null!;
    private IPaymentManager payments = null!;
    private List<IFriend> friends = [];
    /// <summary>
    /// Null until the list has been drawn once since Init. RefreshFriendSlots reads it to keep the
    /// page from the second time on.
    /// </summary>
    private SwipeListContentProvider<FriendViewModel, FriendSlot>? slots;

    public SwipeListConfig SwipeListConfig = null!;
    public SceneObject WaitingForServer = null!;
    public FriendDetails Details = null!;
    public Button HandleAllFriends = null!;

    /// <summary>
    /// Empty as long as no page is visible.
    /// </summary>
    private IEnumerable<FriendViewModel> SlotViews =>
        SwipeListConfig.GetCurrentVisiblePage()?.FindAllBelow<FriendViewModel>() ?? [];

    [Operation]
    public void OnSlotClicked(FriendViewModel view)
    {
        // A friend who isn't accepted yet matches no case, so a click on his slot chooses nobody.
        switch (view.FriendSlot)
        {
            case { State: FriendSlotState.Closed }: BuySlot(); break;
            case { State: FriendSlotState.Open }: OnEmptySlotClicked(); break;
            case { Friend: { State: FriendState.Accepted } friend }: Select(friend); break;
        }
    }

    [Operation]
    public void OnEmptySlotClicked() => manager.Invites.OpenFriendInvite();

    [Operation]
    public void AcceptFriendInvite(IFriend friend) => manager.Invites.AcceptInvite(friend);

    /// <summary>Also removes a friend. The player is asked first.</summary>
    [Operation]
    public void DeleteInvite(IFriend friend) => manager.Invites.DeleteInvite(friend);

    [Operation]
    public void ShowMessages(IFriend friend)
    {
        Select(friend);
        Details.ShowMessages();
    }

    [Operation]
    public void VisitFriend(IFriend friend)
    {
        manager.Visits.VisitFriend(friend);
        OnCloseClicked();
    }

    [Operation]
    public void OnVisitFriend()
    {
        if (Details.Friend is { } friend) VisitFriend(friend);
    }

    [Operation]
    public void OnCompleteAllJobs()
    {
        var request = new CompleteAllFriendJobsRequestCommand(friends);
        request.ShowConfirmationPopup(
            Loca.Get("popup_help_all_friends_title"), Loca.Get("popup_help_all_friends_content"), _ =>
            {
                // Only a request that went through changes what is drawn.
                if (!payments.ExecuteRequest(request)) return;
                RefreshFriendSlots();
                // Not idle: the assignment runs the setter, which finds the same id and refreshes
                // the open view. That is how the visit button learns that this friend has been
                // helped.
                Details.Friend = Details.Friend;
            }, "2_hearts_pink");
    }

    [Operation]
    public void ShowShop() =>
        Bus.Publish(new Navigate(this, typeof(ShopWindow), mode: WindowMode.ShowBalance | WindowMode.ShowAdvisor));

    [Operation]
    public void ShowFriendsRecruitWindow()
    {
        Bus.Publish(new Navigate(this, typeof(FriendsRecruitWindow), mode: WindowMode.None));
        OnCloseClicked();
    }

    protected override void registerServices()
    {
        base.registerServices();
        manager = Services.GetService<IFriendsManager>();
        payments = Services.GetService<IPaymentManager>();
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<FriendsChangedMessage>(message => OnFriendsChanged(message.Friends));
        // This and the next two redraw nothing themselves. The slots follow when a
        // FriendsChangedMessage arrives.
        ListenTo<FriendRemovedMessage>(_ => manager.RefreshRelations(prevent: false));
        ListenTo<FriendInvitedMessage>(_ => manager.RefreshRelations(prevent: false));
        ListenTo<FriendInvitesReceivedMessage>(_ => manager.RefreshRelations(prevent: false));
        ListenTo<UnreadMessagesCountChangedMessage>(_ => ShowUnread());
        // Stays until OnFriendsChanged. Clearing the shown friend and the slots below keeps an
        // earlier choice and page from being carried over.
        Wait(true);
        (Details.Friend, slots) = (null, null);
    }

    protected override void LateInit()
    {
        base.LateInit();
        // Without a validated name the relations aren't asked for here. OnNameAsked does it once
        // there is a name, and closes the window otherwise.
        if (Services.GetService<ISettingsManager>().Settings.UsernameValidated) manager.RefreshRelations(prevent: true);
        else Bus.Show(new AskForNameMessage(this, OnNameAsked));
        manager.OpenFriendsTab();
    }

    protected override void DeInit()
    {
        // The player hasn't closed it himself.
        var next = IsOpen ? Services.GetService<INavigator>().CurrentNavigate : null;
        // Looked up before the base class shuts the window down. Only a change to the card game,
        // with this window still open, makes the manager return here afterwards.
        if (next?.ScreenType == typeof(BoosterGameWindow)) manager.ReturnAfterCards();
        base.DeInit();
    }

    /// <summary>
    /// May come before the friends do. ShowChosen then finds nobody and leaves SelectedFriend in
    /// place, so the wish is met when the list arrives.
    /// </summary>
    protected override void OnWindowActionChanged() => ShowChosen();

    private void OnNameAsked(bool named)
    {
        if (named) manager.RefreshRelations(prevent: false);
        else OnCloseClicked();
    }

    private void OnFriendsChanged(IEnumerable<IFriend> changed)
    {
        // ShowChosen works out the page from a friend's index in this list, so it has to be sorted
        // before the slots are arranged from it.
        friends = [.. changed.Order(new FriendComparer())];
        RefreshFriendSlots();
        Wait(false);
        ShowChosen();
    }

    /// <summary>The player stays on his page until he closes the window.</summary>
    private void RefreshFriendSlots()
    {
        // One friend who needs help is enough.
        HandleAllFriends.Interactable = friends.Any(CompleteAllFriendJobsRequestCommand.NeedsHelp);
        slots = SwipeListConfig.Show<FriendSlot, FriendViewModel>(
            FriendSlots.Arrange(friends, manager.FriendsInfo.MaxFriendSlots, SwipeListConfig.ItemsPerPage), ShowSlot,
            view => ShowSlot(view, FriendSlots.Closed), keepPage: slots is not null);
    }

    private void ShowSlot(FriendViewModel view, FriendSlot slot)
    {
        // Runs for each view that is filled, the closed ones included, as those offer a place at
        // this price.
        view.UnlockPrice = payments.GetBuyOption(Friendship.PlacePrice);
        view.FriendSlot = slot;
        view.HasUnreadMessages = HasUnread(slot);
    }

    private void ShowUnread()
    {
        // Touches the visible page only. ShowSlot works out the mark whenever it fills a view.
        foreach (var view in SlotViews) view.HasUnreadMessages = HasUnread(view.FriendSlot);
    }

    private bool HasUnread(FriendSlot slot) => slot.Friend is { } friend && manager.Messages.FriendHasUnreadMessages(friend);

    /// <summary>The player stays with the friend whom he is looking at. Otherwise it is the one that the window was opened for.</summary>
    private void ShowChosen()
    {
        // Remembered here because the action's own field is cleared below, while the last line
        // still has to know whether there was a wish.
        var wanted = WindowAction?.SelectedFriend;
        // A wish goes first, then the friend on show if he is still accepted. Either is looked up
        // by id, which yields the object from the newest list, or null if he is no longer in it.
        var chosen = Find(wanted ?? (Details.Friend is { State: FriendState.Accepted } shown ? shown : null));
        if (wanted is not null && chosen is not null)
        {
            WindowAction!.SelectedFriend = null;
            // Whole-number division, with pages counted from zero: index 13 at 6 per page gives
            // page 2.
            slots!.JumpToPage(friends.IndexOf(chosen) / SwipeListConfig.ItemsPerPage);
        }
        // Falls back to the first in sorted order. An empty list gives null, and the details then
        // show their note for no friend.
        Select(chosen ?? friends.FirstOrDefault());
        // ShowMessages stays true in the action, so without the second condition each later
        // refresh would open the conversation again.
        if (WindowAction?.ShowMessages == true && wanted is not null) Details.ShowMessages();
    }

    private IFriend? Find(IFriend? friend) => friends.FirstOrDefault(known => known.Id == friend?.Id);

    private void Select(IFriend? friend) => Details.Friend = friend;

    private void BuySlot()
    {
        var request = new ExtendMaxFriendSlotsCommand(manager.FriendsInfo, payments.GetBuyOption(Friendship.PlacePrice));
        request.ShowConfirmationPopup(
            Loca.Get("friend_window_extend_popup_title"), Loca.Get("friend_window_extend_popup_content"), _ =>
            {
                // The slots are arranged by MaxFriendSlots, so the new place appears with the next
                // list of friends.
                if (payments.ExecuteRequest(request)) manager.RefreshRelations(prevent: false);
            }, "icon_friends");
    }

    /// <summary>
    /// Sign and list exclude each other: one is active exactly when the other isn't.
    /// </summary>
    private void Wait(bool waits) => (WaitingForServer.ActiveSelf, SwipeListConfig.Object.ActiveSelf) = (waits, !waits);
}
