/*
 * Packs a contest into the data of a ranking popup and sends it over the bus, with the contest as
 * the sender. The global ranking gets the contest itself. The guild's ranking gets just the scores
 * and a product name, which is empty unless the contest is an AnimalContest.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>Opens the rankings to which every view of a contest leads.</summary>
internal static class ContestPopups
{
    public static void ShowGlobalRanking(IMessageBus bus, IGuildContest contest, bool isPast = false) => bus.Show(new ShowPopupMessage(
        contest, typeof(GuildContestGlobalRankingNotification), null,
        new GuildContestGlobalRankingNotificationData { Contest = contest, IsPastContest = isPast }));

    /// <summary>Among the members of the player's guild.</summary>
    public static void ShowGuildRanking(IMessageBus bus, IGuildContest contest, bool isPast = false) => bus.Show(new ShowPopupMessage(
        contest, typeof(GuildContestGuildRankingNotification), null,
        new GuildContestGuildRankingNotificationData
        {
            GuildScores = contest.Score, ProductName = (contest as AnimalContest)?.Product.Translation ?? "",
            IsPastContest = isPast,
        }));
}
