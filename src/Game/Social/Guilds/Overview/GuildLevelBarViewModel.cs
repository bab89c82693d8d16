using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Amounts;

namespace Halvorn.Fennic.Social.Guilds.Overview;

/// <summary>How far a guild is on its way to the next level.</summary>
public sealed class GuildLevelBarViewModel : ViewModelBehavior, ITextToolTipProvider
{
    private IGuild? guild;
    private VOGuildLevelTemplate? next;

    public ProgressBar GuildLevelBar = null!;

    public string ToolTipTitle => Loca.Get("tt_guild_level_title", "level", $"{guild?.CurrentLevel}");

    public string ToolTipText => next is null || guild is null ? Loca.Get("tt_guild_level_text_max_reached") : Loca.Get(
        "tt_guild_level_text", "needed_xp", StringUtils.FormatNumber(next.NeededXp - guild.CurrentXp), "next_level", $"{next.Level}");

    /// <param name="guild">The player's.</param>
    /// <param name="next">None at the highest level, which shows a full bar.</param>
    public void SetData(IGuild guild, VOGuildLevelTemplate? next)
    {
        (this.guild, this.next) = (guild, next);
        GuildLevelBar.UpdateCurrentAndMaxAmount(guild.CurrentXp, next?.NeededXp ?? guild.CurrentXp);
    }
}
