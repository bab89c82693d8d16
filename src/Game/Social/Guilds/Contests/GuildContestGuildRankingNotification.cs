/*
 * Turns the scores in its data, keyed by user id, into a sorted list of GuildContestGuildRank
 * records, one for each row. Names come from the member list. It asks the server for nothing
 * itself, so it shows the scores as they were when the popup was opened.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>Ranks the members of the player's guild by what each has given in a contest.</summary>
public sealed class GuildContestGuildRankingNotification : AbstractNotification<GuildContestGuildRankingNotificationData>
{
    public SwipeListConfig ListConfig = null!;
    public SceneObject EmptyText = null!;
    public Text ContestName = null!, LastUpdate = null!;

    protected override void ProcessData(GuildContestGuildRankingNotificationData data)
    {
        var guilds = Services.GetService<IGuildManager>();
        var members = guilds.GetMemberManager();
        // Places follow from the sorted order, so equal scores still get different ones: 50, 30
        // and 30 become 1, 2 and 3. Missing scores count as an empty list.
        var ranking = (data.GuildScores ?? new Dictionary<string, int>()).OrderByDescending(static score => score.Value)
            .Select((score, place) => new GuildContestGuildRank(
                score.Key, members.GetMemberByUserId(score.Key)?.Username ?? Loca.Get("unknown_user"), score.Value, place + 1))
            .ToList();
        ListConfig.Show(ranking, static (GuildContestGuildRankViewModel row, GuildContestGuildRank rank) => row.Rank = rank);
        EmptyText.ActiveSelf = ranking.Count == 0;

        ContestName.Content = Loca.Get("window_guild_contest_title", "product", data.ProductName);
        var updated = guilds.GetContestManager().LastCurrentContestUpdate;
        // The time belongs to the current contest, so it is hidden for a past one, and also while
        // no update is known.
        LastUpdate.Object.ActiveSelf = !data.IsPastContest && updated is not null;
        LastUpdate.Content = updated is null ? "" : Loca.Get(
            "popup_guild_contest_guild_ranking_last_update", "time", DateUtils.LocalMessageDateString(updated));
    }
}
