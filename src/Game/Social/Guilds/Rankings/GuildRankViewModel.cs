/*
 * Fills one row of the ranking from the entry that the pager hands to it, or hides the row where a
 * page has fewer entries than rows.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Texts;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Social.Guilds.Rankings;

/// <summary>A guild's line in the ranking of all.</summary>
public sealed class GuildRankViewModel : ViewModelBehavior
{
    public LimitedLengthText GuildName = null!;
    public Text GuildLevel = null!, GuildRank = null!;
    public Image LanguageFlag = null!;
    public Panel Background = null!;

    /// <summary>Without one, the line is hidden.</summary>
    public VOGuildRank? Rank
    {
        get;
        set
        {
            field = value;
            Object.ActiveSelf = value is not null;
            // A hidden row keeps its former texts and flag; they are overwritten before anything
            // relies on them, since each entry sets them all anew.
            if (value is null) return;
            (GuildName.Content, GuildLevel.Content, GuildRank.Content) = (value.Name, $"{value.CurrentLevel}", $"{value.Rank}");
            LanguageFlag.Sprite = IconUtils.GetFlagForLanguage(value.LanguageCode);
            Background.Style = RankedLines.BackgroundOf(value.Rank);
        }
    }
}
