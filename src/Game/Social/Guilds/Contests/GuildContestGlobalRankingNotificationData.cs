/*
 * Hands a contest to the global ranking popup, along with its id as the string used in requests
 * and to match the answers.
 */
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>The contest whose guilds are ranked.</summary>
public sealed class GuildContestGlobalRankingNotificationData : BaseNotificationData
{
    public required IGuildContest Contest { get; init; }
    public bool IsPastContest { get; init; }

    public override WindowMode WindowMode => WindowMode.ShowOverlay;

    public string ContestId => $"{Contest.Id}";
}
