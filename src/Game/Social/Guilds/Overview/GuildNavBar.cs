using Halvorn.Engine.Layout;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Social.Guilds.Members;
using Halvorn.Fennic.Ui.Kit;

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
        if (!tab.On || tab.Type == ActiveTab) return;
        if (Object.FindAbove<GuildBaseWindow>() is { } window) window.LeaveFor(WayTo(tab.Type));
        else WayTo(tab.Type)();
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
            tab.Object.ActiveSelf = tab.Type switch
            {
                GuildNavBarTabType.EmblemEditor => Services.GetService<IUnlockManager>().IsFeatureUnlocked(UnlockableFeature.GuildEmblem),
                GuildNavBarTabType.Invites => guildManager.UserMember?.Role.May(GuildDeed.Invite) == true,
                _ => true,
            };
        }
        ShowActiveTab();
    }

    private Action WayTo(GuildNavBarTabType type) => type switch
    {
        GuildNavBarTabType.Notifications => guildManager.GetNotificationManager().ShowWindow,
        GuildNavBarTabType.Donations => guildManager.GetDonationManager().ShowWindow,
        GuildNavBarTabType.Contests => guildManager.GetContestManager().ShowWindow,
        GuildNavBarTabType.ContestOverview => guildManager.GetContestManager().ShowOverviewWindow,
        GuildNavBarTabType.Invites => guildManager.GetInviteManager().ShowGuildInviteWindow,
        GuildNavBarTabType.Members => () => guildManager.ShowWindow<GuildMemberWindow>(),
        GuildNavBarTabType.EmblemEditor => guildManager.GetEmblemManager().ShowWindow,
        _ => guildManager.ShowOverviewWindow,
    };
}
