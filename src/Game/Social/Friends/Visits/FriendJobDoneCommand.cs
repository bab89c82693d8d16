/*
 * Reports one finished game in a friend's park. Executing it raises the statistic for that game
 * and takes the help reward for this friend alone, while the transfer data describe the same event
 * for sending.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Games.Minigames;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Social.Friends.Points;

namespace Halvorn.Fennic.Social.Friends.Visits;

/// <summary>The player has helped a friend by playing a little game in his park.</summary>
public sealed class FriendJobDoneCommand : AbstractCommand
{
    private readonly IFriend friend;
    private readonly string game;

    /// <summary>
    /// The game is reduced to its type's name in lower case here, so statistic and transfer data
    /// use the same string.
    /// </summary>
    public FriendJobDoneCommand(IFriend friend, IMinigame completedGame)
    {
        (this.friend, game) = (friend, $"{completedGame.Type}".ToLowerInvariant());
        BatchCategory = BatchType.Instant;
    }

    public override string CommandName => "friendJobDone";

    protected override void ExecuteCommand()
    {
        ServiceLocator.GetService<IStatistics>().Raise(Tallies.MinigameFinished(game));
        HelpReward.Take([friend]);
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        // Goes by InviteId, not by Id, as FriendParkVisit does when it looks for him among the
        // friends.
        data.Add("invite_id", friend.InviteId);
        data.Add("count", 1);
        data.Add("game_type", game);
    }
}
