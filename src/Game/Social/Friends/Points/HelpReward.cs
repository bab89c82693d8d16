using Halvorn.Core.Service;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Friends;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Social.Friends.Points;

/// <summary>What the player gets for helping friends, in whichever way he did it.</summary>
internal static class HelpReward
{
    /// <summary>From now on he has helped each of them today.</summary>
    public static void Take(IReadOnlyCollection<IFriend> helped)
    {
        var levels = ServiceLocator.GetService<IUserLevelProvider>();
        levels.GrantXp(helped.Count * Friendship.HelpXp(levels.Level!.Level, Const.Number));
        ServiceLocator.GetService<IBalanceProvider>().UpdateBalance(new() { [Currency.Friend_point] = helped.Count });
        ServiceLocator.GetService<IStatistics>().Raise(Tallies.FriendsHelped(helped.Count));
        // The list may have been read anew since the player chose whom to help.
        foreach (var friend in ServiceLocator.GetService<IFriendsManager>().Friends.Where(friend => helped.Any(one => one.Id == friend.Id)))
        {
            friend.Relation.OwnEntry(friend.Id).JobDoneDate = EpochTime.NOW();
            friend.Relation.Xp += Friendship.Growth(Const.Number);
        }
    }
}
