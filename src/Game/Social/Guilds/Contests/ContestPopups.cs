using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>Opens what every view of a contest leads to.</summary>
internal static class ContestPopups
{
    public static void ShowGlobalRanking(IMessageBus bus, IGuildContest contest, bool isPast = false) => Show(
        bus, "GuildContestGlobalRankingNotification", new GuildContestGlobalRankingNotificationData { Contest = contest, IsPastContest = isPast });

    /// <summary>Among the members of the player's guild.</summary>
    public static void ShowGuildRanking(IMessageBus bus, IGuildContest contest) => Show(
        bus, "GuildContestGuildRankingNotification", new GuildContestGuildRankingNotificationData
        {
            GuildScores = contest.Score, ProductName = (contest as AnimalContest)?.Product.Translation ?? "",
        });

    private static void Show(IMessageBus bus, string popup, INotificationData data)
    {
        if (KnownClasses<ViewModelBehavior>.Find(popup) is { } type) bus.Publish(new ShowPopupMessage(bus, type, null, data));
    }
}
