/*
 * Takes the player through helping his friends and counts those who have helped him. VisitFriend
 * checks the friend, makes a FriendParkVisit, listens to its two events and starts it; when the
 * jobs are done, OnJobDone sends the commands and puts up a popup that leads to the next friend or
 * home. friendVisit and minigameFinished are cleared together in DropVisit, which is reached by
 * the way home, a park switch and DeInitialize. Initialize has to run before the first visit,
 * since its subscription ends a visit when the player gets into another type of park.
 */
using Halvorn.Core.Messages;
using Halvorn.Engine.Text;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Games.Minigames;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Social.Friends.Points;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Social.Friends.Visits;

/// <inheritdoc cref="IFriendVisitManager"/>
public class FriendVisitManager(
    IMessageBus bus, IFriendsManager manager, IMinigameManager minigames, IPaymentManager payment) : IFriendVisitManager
{
    private IFriendsUiSubject? friendVisit;
    private MessageSubscriptionToken? homecoming;

    /// <summary>What was shown last when all jobs were done.</summary>
    private NotificationConfig? minigameFinished;

    /// <summary>The server has yet to confirm the points that were fetched last.</summary>
    private bool fetchingReceivedPoints;

    public virtual int FriendsHelpedAmount { get; private set; }

    /// <summary>
    /// The first accepted friend in the manager's order who hasn't been helped yet, or null when
    /// nobody is left. It is worked out anew at each read, so two reads may differ.
    /// </summary>
    private IFriend? NextFriend =>
        manager.Friends.FirstOrDefault(friend => friend.State == FriendState.Accepted && !friend.Relation.HelpedFriend(friend.Id));

    public virtual void VisitFriend(IFriend friend)
    {
        if (friend.State != FriendState.Accepted) Refuse("friend_not_accepted", friend);
        else if (friend.Relation.HelpedFriend(friend.Id)) Refuse("friend_already_helped", friend);
        else
        {
            var visit = new FriendParkVisit(friend, bus, minigames, payment);
            friendVisit = visit;
            // The handlers are attached before Execute, so that an event raised while the visit
            // starts isn't lost.
            visit.OnReturn += OnReturn;
            visit.OnJobDone += OnJobDone;
            visit.Execute();
        }
    }

    public virtual void ReloadMinigameFinishedNotification()
    {
        if (minigameFinished is not null) bus.Show(new ShowPopupMessage(this, minigameFinished));
    }

    public virtual IFriendsUiSubject? GetVisitingFriend() => friendVisit;

    public virtual void HelpedFriendsAmountSeen() => FriendsHelpedAmount = 0;

    public void Initialize()
    {
        fetchingReceivedPoints = false;
        homecoming = bus.Subscribe<ParkSwitchedMessage>(message =>
        {
            // A switch from one friend's park to the next keeps the visit, because VisitFriend has
            // already put the new one into friendVisit.
            if (message.New.Type != InstanceType.Friend) EndVisit();
        });
    }

    public void DeInitialize()
    {
        homecoming?.Dispose();
        DropVisit();
    }

    /// <summary>All points of one news are fetched together, and none more until the server has confirmed the first of them.</summary>
    public void FriendNewsReceived(GetFriendNewsResponse news)
    {
        // Counts entries, not points: Received values of 2, 0 and 1 give two commands and raise
        // FriendsHelpedAmount by 2. Entries skipped while a fetch is unconfirmed aren't counted.
        var helped = 0;
        foreach (var points in news.Points)
        {
            if (points.Collected > 0) new FetchCollectedPointsCommand(points.InviteId, points.Collected).Execute();
            if (points.Received < 1 || fetchingReceivedPoints) continue;
            new FetchReceivedPointsCommand(points.InviteId, points.Received, () => fetchingReceivedPoints = false).Execute();
            helped++;
        }
        // Raised after the loop, or the first entry would hold back the others of the same news.
        // With |= a flag that was already up stays up when nothing was fetched.
        fetchingReceivedPoints |= helped > 0;
        FriendsHelpedAmount += helped;
    }

    private void OnJobDone(IFriendsUiSubject subject)
    {
        if (!subject.JobDone) return;
        var friend = subject.Friend;
        // Nothing is sent if the player has paid for the jobs, if the command is already out or if
        // the friend counts as helped. The popup comes in these cases too.
        if (!subject.PayedJobsDone && !subject.CmdSend && !friend.Relation.HelpedFriend(friend.Id))
        {
            if (!subject.HelpCounts)
            {
                subject.GoBack();
                Refuse("friend_no_longer", friend);
                return;
            }
            // Set before the commands run, so that a further OnJobDone of this visit doesn't send
            // them twice.
            subject.CmdSend = true;
            new FriendJobDoneCommand(friend, subject.ActiveMinigame!).Execute();
            new FetchCollectedPointsCommand(friend.InviteId, 1).Execute();
        }
        ShowStarReceivedPopup(subject);
    }

    private void ShowStarReceivedPopup(IFriendsUiSubject subject)
    {
        var (friend, isLast) = (subject.Friend, NextFriend is null);
        minigameFinished = new(
            typeof(MinigameFinishedNotification),
            isLast
                ? [new(Loca.Get("alert_button_last_friend_return_to_own_park"), _ => Return())]
                : [new(Loca.Get("alert_button_yes"), _ => VisitNext()), new(Loca.Get("alert_button_return_to_own_park"), _ => Return())],
            new StandardNotificationData(true)
            {
                Title = Loca.Get("popup_star_received_title"),
                Content = Loca.Get(
                    isLast ? "popup_star_received_content_last_friend" : "popup_star_received_content",
                    new Dictionary<string, string> { ["user"] = Markup.Escape(friend.Name), ["amount"] = "1" }),
                Avatar = friend.Avatar, AdditionalFlags = PopupFlag.ForeignPark,
            });
        ReloadMinigameFinishedNotification();
    }

    /// <summary>The next park takes the place of this one, without a way home in between.</summary>
    private void VisitNext()
    {
        // Looked up again at the click, since the friends may have changed while the popup was
        // open.
        if (NextFriend is not { } next)
        {
            Return();
            return;
        }
        // The old visit has to go first: EndVisit after VisitFriend would drop the new one.
        EndVisit();
        VisitFriend(next);
    }

    private void Return() => friendVisit?.GoBack();

    private void OnReturn(IFriendsUiSubject subject) => DropVisit();

    /// <summary>Whichever way the player has left, the friend's little game doesn't come along.</summary>
    private void EndVisit()
    {
        // The game is reached through friendVisit, so it is cleaned up before DropVisit forgets
        // the visit.
        friendVisit?.ActiveMinigame?.Cleanup();
        DropVisit();
    }

    /// <summary>
    /// Does nothing without a visit, so several ways out may follow one another.
    /// </summary>
    private void DropVisit()
    {
        if (friendVisit is null) return;
        friendVisit.OnReturn -= OnReturn;
        friendVisit.OnJobDone -= OnJobDone;
        (friendVisit, minigameFinished) = (null, null);
    }

    /// <summary>
    /// The reason is the stem of two text keys: friend_not_accepted leads to
    /// friend_not_accepted_text and friend_not_accepted_title.
    /// </summary>
    private void Refuse(string reason, IFriend friend) => bus.Show(new ShowTextMessage(
        this, Loca.Get($"{reason}_text", new Dictionary<string, string> { ["user"] = Markup.Escape(friend.Name) }),
        Loca.Get($"{reason}_title"), Icons.FRIENDS));
}
