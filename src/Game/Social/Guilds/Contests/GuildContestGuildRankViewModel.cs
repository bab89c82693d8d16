/*
 * Draws one line of the guild's ranking whenever Rank is set: name, score and place come from the
 * record, while the rank icon is looked up in the member list and the background follows from the
 * place.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Social.Guilds.Rankings;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>What a member has given in a contest.</summary>
public sealed class GuildContestGuildRankViewModel : ViewModelBehavior
{
    public Text Username = null!, Score = null!, RankText = null!;
    public Image MemberRankIcon = null!;
    public Panel Background = null!;

    /// <summary>Without one, the line is hidden.</summary>
    public GuildContestGuildRank? Rank
    {
        get;
        set
        {
            field = value;
            Object.ActiveSelf = value is not null;
            if (value is null) return;
            (Username.Content, Score.Content, RankText.Content) = (value.Username, $"{value.Score}", $"{value.Rank}");
            var member = Services.GetService<IGuildManager>().GetMemberManager().GetMemberByUserId(value.UserId);
            // A player who is no longer a member isn't found and gets the icon of level 1.
            MemberRankIcon.ShowIcon($"icon_member_rank_{member?.Level ?? 1}");
            Background.Style = RankedLines.BackgroundOf(value.Rank);
        }
    }
}
