/*
 * Fills one row of a contest's ranking. Each assignment to Score stores the value and redraws the
 * row at once, so a change made inside a VOGuildScore shows only when Score is set again.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Social.Guilds.Rankings;
using Halvorn.Fennic.Ui.Kit;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>Shows a guild's place in a contest.</summary>
public sealed class GuildScoreViewModel : ViewModelBehavior
{
    public Text Rank = null!, Guildname = null!, ScoreText = null!;
    public Panel Background = null!;

    /// <summary>None hides the row.</summary>
    public VOGuildScore? Score
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    private void Refresh()
    {
        Object.ActiveSelf = Score is not null;
        if (Score is not { } score) return;
        (Rank.Content, Guildname.Content, ScoreText.Content) = ($"{score.Rank}", score.Guildname, StringUtils.FormatNumber(score.Score));
        // Without a guild the right side is null, so the row isn't drawn as the player's own.
        Background.Style = RankedLines.BackgroundOf(score.Rank, isOwn: score.GuildId == Services.GetService<IGuildManager>().Guild?.Id);
    }
}
