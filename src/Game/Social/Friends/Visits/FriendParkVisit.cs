/*
 * Handles one visit from departure to return. Execute travels to the friend's park and there
 * starts a random minigame with this object as its host. Its progress is passed on through
 * OnJobDone, and Accelerate can sell the rest of the work. GoBack travels home, has the game
 * cleaned up and raises OnReturn. It is also the way out when the journey is given up or no game
 * could be started.
 */
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Text;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Games.Minigames;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Social.Friends.Points;
using Halvorn.Fennic.Social.Friends.Views;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Social.Friends.Visits;

/// <summary>Takes the player to a friend's park, lets him help there and brings him home.</summary>
public class FriendParkVisit(
    IFriend friend, IMessageBus messageBus, IMinigameManager minigames, IPaymentManager paymentManager) : IFriendsUiSubject, IMinigameHost
{
    /// <summary>
    /// Taken when the visit is created, not on arrival, so the journey counts towards the time in
    /// HelpCounts.
    /// </summary>
    private readonly EpochTime began = EpochTime.NOW();

    public virtual event FriendVisitReturn? OnReturn;
    public virtual event FriendVisitReturn? OnJobDone;

    public virtual bool CmdSend { get; set; }
    /// <summary>
    /// Worked out anew on each read: 3 of 5 jobs is false, 5 of 5 true. Without a game it is false.
    /// </summary>
    public virtual bool JobDone => ActiveMinigame is { } game && game.JobsDone == game.TotalJobs;
    public virtual IFriend Friend => friend;
    /// <summary>
    /// For the first SecondsUntilFree the help counts without a look at the list. After that, he
    /// must still be among the friends, found by his InviteId.
    /// </summary>
    public virtual bool HelpCounts => EpochTime.NOW() - began < Friendship.SecondsUntilFree
        || ServiceLocator.GetService<IFriendsManager>().Friends.Any(known => known.InviteId == friend.InviteId);
    public virtual bool PayedJobsDone { get; set; }
    public virtual IMinigame? ActiveMinigame { get; private set; }

    /// <summary>
    /// The game is started in the callback, not by Execute itself, so ActiveMinigame is null and
    /// JobDone false until that has run.
    /// </summary>
    public void Execute() => messageBus.TravelTo(this, $"{friend.Id}", friend.Name, InstanceType.Friend, GiveUp, () =>
    {
        ActiveMinigame = minigames.StartRandomMinigame(this);
        // Raised at each step of progress, not just the last. A listener who wants the end has to
        // check JobDone.
        ActiveMinigame?.OnProgressChanged += _ => OnOnJobDone(this);
        // The popup's closing leads to GoBack, so a visit without a game still ends in OnReturn.
        if (ActiveMinigame is null) TellThatAllIsWell();
    });

    public virtual void GoBack()
    {
        // The game is cleaned up in the callback, and there may be none. OnReturn doesn't wait for
        // that callback: it is raised as soon as TravelHome returns.
        messageBus.TravelHome(this, ServiceLocator.GetService<ICoroutineStarter>(), typeof(FriendsWindow), () => ActiveMinigame?.Cleanup());
        OnOnReturn(this);
    }

    /// <summary>Sells the player what is left to do.</summary>
    public virtual void Accelerate(Action onAccelerateConfirmed)
    {
        // Nothing is left to sell once all jobs are done or the command has gone out.
        if (JobDone || CmdSend) return;
        var request = new CompleteFriendJobsRequest(this, paymentManager.GetBuyOption(Friendship.HelpPrice));
        request.ShowConfirmationPopup(
            Loca.Get("popup_buy_help_friend_title"), Loca.Get("popup_buy_help_friend_content"), _ =>
            {
                // A payment that fails leaves CmdSend as it was, so the offer can be made again.
                if (!paymentManager.ExecuteRequest(request)) return;
                onAccelerateConfirmed();
                // Set after the callback, which therefore runs before this purchase has marked the
                // command as sent.
                CmdSend = true;
            }, "icon_fast_forward");
    }

    public void DebugSpawnVisitor(int count) => ServiceLocator.GetService<IVisitorManager>().DebugSpawnVisitor(count);

    protected virtual void OnOnJobDone(IFriendsUiSubject subject) => OnJobDone?.Invoke(subject);

    protected virtual void OnOnReturn(IFriendsUiSubject subject) => OnReturn?.Invoke(subject);

    /// <summary>The friend has left for good. His name needn't stand in the list any longer.</summary>
    private void GiveUp()
    {
        GoBack();
        ServiceLocator.GetService<IFriendsManager>().RefreshRelations(prevent: false);
    }

    /// <summary>A park without paths and enclosures has no room for a game. The player goes home again.</summary>
    private void TellThatAllIsWell() => messageBus.Show(new ShowPopupMessage(
        this, typeof(StandardNotification), [new(Loca.Get("alert_button_return_to_own_park"), null)], new StandardNotificationData(true)
        {
            Title = Loca.Get("visit_no_minigame_title"),
            Content = Loca.Get("visit_no_minigame_text", new Dictionary<string, string> { ["user"] = Markup.Escape(friend.Name) }),
            Icon = Icons.FRIENDS, AdditionalFlags = PopupFlag.ForeignPark, OnClose = _ => GoBack(),
        }));
}
