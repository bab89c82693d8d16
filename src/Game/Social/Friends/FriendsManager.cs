/*
 * Keeps the player's list of friends in step with the server and publishes a FriendsChangedMessage
 * when it has changed. User data brings the slot limit and triggers a full load, which replaces
 * the list in OnFriends. Later refreshes fetch only the relations: OnRelations drops and updates
 * known friends, and asks for unknown ones by id, which OnNewFriends adds. News from the park
 * simulation is handed to the helpers for visits, invites, messages and gifts, and then starts
 * such a refresh. InitializeSelf must have run before the helpers are used.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Social.Friends.Gifts;
using Halvorn.Fennic.Social.Friends.Invites;
using Halvorn.Fennic.Social.Friends.Messages;
using Halvorn.Fennic.Social.Friends.Views;
using Halvorn.Fennic.Social.Friends.Visitors;
using Halvorn.Fennic.Social.Friends.Visits;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Social.Friends;

/// <inheritdoc cref="IFriendsManager"/>
public class FriendsManager(FriendsService service, IMessageBus messageBus) : InitializableService(messageBus), IFriendsManager
{
    /// <summary>
    /// One list for the manager's whole life, changed in place; Friends and the published messages
    /// hand out this very list, so whoever keeps it sees later changes.
    /// </summary>
    private readonly List<IFriend> friends = [];
    private IUserFriendsInfo friendsInfo = new GetUserResponse();
    private FriendInviteManager invites = null!;
    private FriendVisitManager visits = null!;
    private FriendMessagesManager messages = null!;
    private FriendGiftsManager gifts = null!;
    private FriendVisitorManager friendVisitors = null!;
    private EpochTime? lastNewsUpdate;
    private bool returnsAfterCards;

    /// <summary>After everything that the visitors in the park need.</summary>
    public override int PriorityNum => 9;

    public virtual IUserFriendsInfo FriendsInfo => friendsInfo;
    public virtual IFriendInviteManager Invites => invites;
    public virtual IFriendVisitManager Visits => visits;
    public virtual IFriendMessagesManager Messages => messages;
    public virtual IFriendGiftsManager Gifts => gifts;
    /// <summary>
    /// Can be less than the length of Friends, which also holds those whose state takes no place.
    /// </summary>
    public virtual int CurrentFriendCount => friends.Count(static friend => Friendship.TakesPlace(friend.State));
    public virtual bool HasFriendSlotsLeft =>
        Friendship.FreePlaces(friends.Select(static friend => friend.State), friendsInfo.MaxFriendSlots) > 0;

    public virtual IReadOnlyList<IFriend> Friends => friends;

    /// <summary>
    /// With prevent set, the request counts towards the service's limit of two and is silently
    /// dropped beyond it; without, it goes out regardless.
    /// </summary>
    public virtual void RefreshRelations(bool prevent) => service.GetFriendsSimple(friendsInfo.MaxFriendSlots, 0, prevent);

    public virtual void OpenFriendsTab() => TellFriends(friends.Count, friends.Count);

    public virtual void ReturnAfterCards() => returnsAfterCards = true;

    /// <summary>
    /// Leads back to the friends window only if ReturnAfterCards was called before, and only once,
    /// as the flag is cleared here.
    /// </summary>
    public virtual void OnCardsTaken()
    {
        visits.ReloadMinigameFinishedNotification();
        if (returnsAfterCards) Bus.Publish(new Navigate(this, typeof(FriendsWindow), mode: WindowMode.None));
        returnsAfterCards = false;
    }

    public virtual void DebugSpawnVisitor(int count) => visits.GetVisitingFriend()?.DebugSpawnVisitor(count);

    protected override void InitializeSelf()
    {
        // Forgets the last date, so that the first news after each initialization is taken
        // whatever its age.
        lastNewsUpdate = null;
        // The helpers are built once and kept when the service is initialized again, so references
        // to them stay valid.
        invites ??= ServiceLocator.BuildInstance<FriendInviteManager>();
        visits ??= ServiceLocator.BuildInstance<FriendVisitManager>();
        messages ??= ServiceLocator.BuildInstance<FriendMessagesManager>();
        gifts ??= ServiceLocator.BuildInstance<FriendGiftsManager>();
        friendVisitors ??= ServiceLocator.BuildInstance<FriendVisitorManager>();
        AddSubscribtionForCleanup(Bus.Subscribe<UserDataReceivedMessage>(message =>
        {
            // Stored before the request, which takes its count from the new slot limit.
            friendsInfo = message.UserData;
            service.GetFriends(friendsInfo.MaxFriendSlots, 0);
        }));
        AddSubscribtionForCleanup(Bus.Subscribe<ParkBackendSimulationMessage>(message => ReadNews(message.Simulation.FriendNews)));
        service.getFriends.OnComplete += OnFriends;
        service.getFriendRelations.OnComplete += OnRelations;
        service.getFriendsByIds.OnComplete += OnNewFriends;
        invites.Initialize();
        visits.Initialize();
        messages.Initialize();
        gifts.Initialize();
        friendVisitors.Initalize();
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf()
    {
        // These handlers are attached directly to the service's calls, outside the cleanup of bus
        // subscriptions, and would run twice per answer after another initialization if they
        // stayed.
        service.getFriends.OnComplete -= OnFriends;
        service.getFriendRelations.OnComplete -= OnRelations;
        service.getFriendsByIds.OnComplete -= OnNewFriends;
        // The helpers are null if InitializeSelf has never run.
        invites?.DeInitialize();
        visits?.DeInitialize();
        messages?.DeInitialize();
        gifts?.DeInitialize();
        friendVisitors?.DeInitialize();
        friends.Clear();
        returnsAfterCards = false;
    }

    private void OnFriends(GetFriendsResult result)
    {
        // Must come before the list is cleared, as the dates are copied from the old entries into
        // the new ones. Friends not known yet keep the server's date.
        foreach (var friend in result.Data)
            if (friends.Find(known => known.Id == friend.Id) is { } known) KeepHelpDate(known, friend.Relation);
        friends.Clear();
        friends.AddRange(result.Data);
        gifts.FriendInfoChanged();
        TellFriends(result.Total, result.FriendJobs);
    }

    private void OnRelations(List<VORelation> relations)
    {
        // Loops over a copy, because friends are removed from the list on the way.
        foreach (var friend in friends.Cast<VOFriend>().ToList())
        {
            if (relations.Find(relation => relation.Id == friend.Relation.Id) is not { } relation)
            {
                friends.Remove(friend);
                continue;
            }
            // Reads the date from the old relation, so it has to run before that is replaced.
            KeepHelpDate(friend, relation);
            friend.Relation = relation;
        }
        // With friends A and B and an answer of B and C, A has been removed and B updated above,
        // and C is left here to be fetched. Listeners are then told only once C has arrived.
        var unknown = relations.Select(relation => $"{relation.Id}").Except(friends.Select(friend => $"{friend.InviteId}")).ToList();
        if (unknown.Count > 0) service.GetFriendsByIds(unknown);
        else TellFriends(friends.Count, friends.Count);
    }

    private void OnNewFriends(List<VOFriend> found)
    {
        // Skips whoever has come into the list since the request went out.
        friends.AddRange(found.Where(friend => !friends.Exists(known => known.Id == friend.Id)).ToList());
        TellFriends(friends.Count, friends.Count);
    }

    /// <summary>The game knows first when the player has helped. The server may have answered before it heard of it.</summary>
    private static void KeepHelpDate(IFriend known, VORelation relation) =>
        relation.OwnEntry(known.Id).JobDoneDate = known.Relation.OwnEntry(known.Id).JobDoneDate;

    private void TellFriends(int total, int toHelp) => Bus.Publish(new FriendsChangedMessage(this, friends, total, toHelp));

    private void ReadNews(GetFriendNewsResponse? news)
    {
        // News counts only if it is newer than the last: after 100, both 90 and 100 are ignored
        // and 101 is read.
        if (news is null || lastNewsUpdate is not null && lastNewsUpdate >= news.LastUpdate) return;
        lastNewsUpdate = news.LastUpdate;
        visits.FriendNewsReceived(news);
        invites.FriendNewsReceived(news);
        messages.FriendsNewsReceived(news);
        gifts.FriendNewsReceived(news);
        // Only the list tells who has accepted, and who has left.
        RefreshRelations(prevent: false);
    }
}
