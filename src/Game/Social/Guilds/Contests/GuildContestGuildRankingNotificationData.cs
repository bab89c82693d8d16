using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>What the members of the player's guild have given in a contest.</summary>
public sealed class GuildContestGuildRankingNotificationData : BaseNotificationData
{
    /// <summary>By the ids of their players.</summary>
    public IReadOnlyDictionary<string, int>? GuildScores { get; init; }

    /// <summary>What is given in the contest, in the player's language.</summary>
    public string ProductName { get; init; } = "";

    public bool IsPastContest { get; init; }

    public override WindowMode WindowMode => WindowMode.ShowOverlay;
}
