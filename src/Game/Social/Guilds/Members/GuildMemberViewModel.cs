/*
 * Fills whichever widgets a layout provides with the data of one guild member. Assigning Member
 * runs Refresh, which hides the object for null and otherwise writes texts, icons and tooltips,
 * then has the bar show the way to the next rank. The thresholds for that come from the guild's
 * member manager.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Amounts;
using Halvorn.Fennic.Ui.Kit.Texts;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Social.Guilds.Members;

/// <summary>Shows a member of the guild, in a list or in detail: what the file has no place for is left out.</summary>
public class GuildMemberViewModel : ViewModelBehavior
{
    /// <summary>
    /// These widgets may be missing from a layout; the null-conditional assignments in Refresh then
    /// skip them.
    /// </summary>
    public Image? AvatarImage, RoleIcon, RankIcon;
    public LimitedLengthText? Name;
    public Text? RoleTitle, RankTitle, RankBarLevel, LevelText;
    public ProgressBar? RankBar;
    public TextToolTipTrigger? RoleTooltip, RankTooltip;

    /// <summary>Without one, nothing is shown.</summary>
    public IGuildMember? Member
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    /// <summary>
    /// Runs on every assignment, even of the same object, so that a role or level changed in place
    /// becomes visible.
    /// </summary>
    public virtual void Refresh()
    {
        Object.ActiveSelf = Member is not null;
        if (Member is not { } member) return;

        // The role's name in lower case ends the text keys, so CoLead leads to guild_role_colead.
        // Renaming a role in the enum would break these keys.
        var role = $"{member.Role}".ToLowerInvariant();
        Name?.Content = member.Username;
        AvatarImage?.ShowIcon(string.IsNullOrEmpty(member.AvatarId) ? "visitor" : member.AvatarId);
        LevelText?.Content = $"{member.UserLevel}";
        RoleIcon?.ShowIcon(member.Role.GetIconName());
        RoleTitle?.Content = Loca.Get($"guild_role_{role}");
        RoleTooltip?.TextLocaKey = $"tt_guild_member_window_role_text_{role}";
        RankIcon?.ShowIcon($"icon_member_rank_{member.Level}");
        RankTitle?.Content = Loca.Get($"window_guild_member_detail_rank_{member.Level}_title");
        RankBarLevel?.Content = $"{member.Level}";
        ShowWayToNextRank(member);
    }

    private void ShowWayToNextRank(IGuildMember member)
    {
        // It may be told whom to show before it has come into sight for the first time.
        var next = ServiceLocator.GetService<IGuildManager>().GetMemberManager().GetLevelTemplateByLevel(member.Level + 1);
        // At the highest rank there is no next template, and the member's own XP serves as the
        // maximum, which fills the bar. With 150 XP and a next threshold of 300, the bar shows 150
        // of 300 and the tooltip says that 150 are missing.
        RankBar?.UpdateCurrentAndMaxAmount(member.XP, next?.NeededXp ?? member.XP);
        Object.FindBelow<GuildMemberRankProgressBarViewModel>(hidden: true)?.ToolTipText = next is null
            ? Loca.Get("tt_guild_member_window_max_level_text")
            : Loca.Get($"tt_guild_member_window_rank_{member.Level}_text", "neededXp", StringUtils.FormatNumber(next.NeededXp - member.XP));
    }
}
