/*
 * Answers for the friends' services in tests with made-up numbers. One object plays the manager
 * and its three parts by handing out itself, so they share the same two counters. Once Install has
 * registered it, whoever asks the service locator for IFriendsManager gets it.
 * HelpedFriendsAmountSeen and the notification's button each set one counter to 0.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Social.Friends;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Tests.Play.News;

/// <summary>Friends who have helped and sent something.</summary>
internal sealed class StandInFriends : IFriendsManager, IUserFriendsInfo, IFriendVisitManager, IFriendGiftsManager
{
    public static StandInFriends Install()
    {
        var friends = new StandInFriends();
        ServiceLocator.RegisterSingleton<IFriendsManager, StandInFriends>(singleton: friends);
        return friends;
    }

    public int CurrentFriendCount => 3;
    public IReadOnlyList<IFriend> Friends => [];
    public IUserFriendsInfo FriendsInfo => this;
    public IFriendVisitManager Visits => this;
    public IFriendGiftsManager Gifts => this;
    public int MaxFriendSlots { get; set; } = 10;
    public int FriendsHelpedAmount { get; private set; } = 2;
    public int NumberOfPendingGifts { get; private set; } = 4;

    public void HelpedFriendsAmountSeen() => FriendsHelpedAmount = 0;

    public void ReloadMinigameFinishedNotification() { }

    /// <summary>
    /// Building the notification leaves the 4 gifts pending; they drop to 0 when the action of its
    /// button runs.
    /// </summary>
    public NotificationConfig GetCollectNotificationConfig() => new(
        typeof(StandardNotification), [new("Thanks!", _ => NumberOfPendingGifts = 0)],
        new StandardNotificationData(true) { Title = "Gifts", Content = "Four of them." });
}
