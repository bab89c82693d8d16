/*
 * Follows the statistic of donated contest cards, and leads to the window that fits the player's
 * guild state.
 */
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Social.Guilds;

namespace Halvorn.Fennic.Progress.Conditions.Guilds;

/// <summary>Counts the cards that the player gives to the contests of his guild.</summary>
public class GuildContestCardsDonatedCondition : StatisticChangedCondition
{
    public override bool IsSupported => FindService<IGuildManager>() is not null;

    protected override string StatisticField => StatisticTypes.TYPE_GUILD_CONTEST_CARDS_DONATED;
    protected override string IconName => "icon_guild_competition";

    public override string GetTaskText() => Say("task_guild_contest_cards_donated_text");

    public override string GetTooltip() => Say("tt_task_guild_contest_cards_donated_text");

    /// <summary>
    /// Without a guild, or without a guild manager at all, the click opens the invitations window
    /// instead of the contest.
    /// </summary>
    public override void OnClick() =>
        OpenWindow(FindService<IGuildManager>()?.Guild is null ? "GuildApplicantInvitesWindow" : "GuildContestWindow");
}
