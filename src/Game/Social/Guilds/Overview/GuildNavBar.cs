using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Social.Guilds.Overview;

/// <summary>
/// The tabs that all windows of a guild share, each of which leads to a window of its own. A window of 1152 units gets them by
/// <c>&lt;Use file="guilds/tabs" active-tab="Members"/&gt;</c>.
/// </summary>
public sealed class GuildNavBar : ViewModelBehavior
{
    private IGuildManager guildManager = null!;

    /// <summary>The one of the window that it stands in.</summary>
    public GuildNavBarTabType ActiveTab { get; set; }

    public List<GuildNavBarTab> Tabs { get; } = [];

    [Operation]
    public void OnTabClicked(GuildNavBarTab tab)
    {
        if (!tab.On || tab.Type == ActiveTab || WayTo(tab.Type) is not { } way) return;
        if (Object.FindAbove<GuildBaseWindow>() is { } window) window.LeaveFor(way);
        else way();
    }

    /// <summary>The player stays in this window after all.</summary>
    public void ShowActiveTab() => Tabs.ForEach(tab => tab.Set(tab.Type == ActiveTab));

    protected override void registerServices()
    {
        base.registerServices();
        guildManager = Services.GetService<IGuildManager>();
    }

    /// <summary>Windows are kept, and the player has left this one by another tab.</summary>
    protected override void Init()
    {
        base.Init();
        foreach (var tab in Tabs)
        {
            tab.Object.ActiveSelf = WayTo(tab.Type) is not null && tab.Type switch
            {
                GuildNavBarTabType.EmblemEditor => Services.GetService<IUnlockManager>().IsFeatureUnlocked(UnlockableFeature.GuildEmblem),
                GuildNavBarTabType.Invites => guildManager.UserMember?.Role.May(GuildDeed.Invite) == true,
                _ => true,
            };
        }
        ShowActiveTab();
    }

    // As long as some of the windows are not written yet: their tabs are there as soon as they are.
    private Action? WayTo(GuildNavBarTabType type) => type switch
    {
        GuildNavBarTabType.Notifications => guildManager.GetNotificationManager() is { } board ? board.ShowWindow : null,
        GuildNavBarTabType.Donations => guildManager.GetDonationManager() is { } donations ? donations.ShowWindow : null,
        GuildNavBarTabType.Contests => guildManager.GetContestManager() is { } contests ? contests.ShowWindow : null,
        GuildNavBarTabType.ContestOverview => guildManager.GetContestManager() is { } contests ? contests.ShowOverviewWindow : null,
        GuildNavBarTabType.Invites => guildManager.GetInviteManager() is { } invites ? invites.ShowGuildInviteWindow : null,
        GuildNavBarTabType.Members => KnownClasses<BaseWindow>.Find("GuildMemberWindow") is { } members
            ? () => Bus.Publish(new Navigate(this, members) { ShowAdvisor = false, Animate = false }) : null,
        GuildNavBarTabType.EmblemEditor => guildManager.GetEmblemManager() is { } emblem ? emblem.ShowWindow : null,
        _ => guildManager.ShowOverviewWindow,
    };
}
