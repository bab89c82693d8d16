/*
 * Gives a guild building its context menu buttons and its news pin. GetButtonConfig offers the
 * invites, or the guild's own windows, depending on whether the player has a guild.
 * AdvanceSimulation sets the pin from the notification manager's flag, and CommitPinAction opens
 * that manager's window when the pin is clicked. The guild itself is kept by IGuildManager, which
 * is asked anew each time.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Guidance.News;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Park.Simulation;
using Halvorn.Fennic.Social.Guilds.Invites;
using Halvorn.Fennic.Social.Guilds.Rankings;
using Halvorn.Fennic.Social.Guilds.Search;
using Halvorn.Fennic.Ui.Pins;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Social.Guilds;

/// <summary>Leads from the guild hall to all that guilds do, and shows a pin over it while there is something new on the board.</summary>
public class GuildBuildingModule(BuildingDataProvider building, IMessageBus bus, PinModule pins)
    : IGameEntityModule, IContextMenuButtonProvider, IContextMenuProvider, ISimulationListener, IPinActionHandler
{
    /// <summary>
    /// Showing, hiding and the comparison in CommitPinAction share this one object, so that a click
    /// can be matched to the pin that was shown.
    /// </summary>
    private readonly PinConfig newsPin = new("guild_news_pin", PinBaseType.GreenPin)
    {
        IconName = "icon_guild_notification", OffsetY = 150, Sorting = PinSorting.High,
    };

    public GameEntity Owner { get; set; } = null!;
    public bool AvoidContextMenuWhenHandled => false;
    public Type ContextMenu => typeof(BuildingContextMenu);

    private static IGuildManager Guilds => ServiceLocator.GetService<IGuildManager>();

    /// <summary>
    /// The buttons are yielded lazily, so the guild is looked at while the menu enumerates them.
    /// There are none during construction, three without a guild and four with one.
    /// </summary>
    public virtual IEnumerable<ContextMenuButtonConfig> GetButtonConfig()
    {
        if (building.UnderConstruction) yield break;
        if (Guilds.Guild is null)
            yield return Button("context_menu_invites", "icon_guild_enter", -4, () => bus.Publish(new Navigate(this, typeof(GuildApplicantInvitesWindow))));
        else
        {
            yield return Button("context_menu_info", "icon_guild_enter", -4, Guilds.ShowOverviewWindow);
            yield return Button(
                "context_menu_search", "icon_guild_list", -3, () => bus.Publish(new Navigate(this, typeof(GuildSearchWindow), mode: WindowMode.ShowBalance)));
        }
        yield return Button(
            "ranking_info", "icon_guild_ranking_allclubs", -1,
            () => bus.Show(new ShowPopupMessage(this, typeof(GuildGlobalRankingNotification), [], new StandardNotificationData(false))));
        yield return Button("contest_info", "icon_guild_competition", -1, () => bus.Publish(new Navigate(this, typeof(PastContestsWindow)) { ShowAdvisor = false }));
    }

    public void AdvanceSimulation(ParkState state)
    {
        if (Guilds.GetNotificationManager().NotificationsOutdatedAfterLogin) pins.ShowPin(newsPin);
        else pins.HidePin(newsPin);
    }

    public void UpdateSimulation() { }

    public void CommitPinAction(PinConfig clicked)
    {
        // The pin follows the notification flag and not the membership, so a click may come when
        // there is no guild; then nothing opens.
        if (clicked == newsPin && Guilds.Guild is not null) Guilds.GetNotificationManager().ShowWindow();
    }

    /// <summary>
    /// The name becomes part of a text key: "context_menu_info" gives
    /// "tt_guild_building_context_menu_info".
    /// </summary>
    private static ContextMenuButtonConfig Button(string what, string icon, float priority, Action open) => new()
    {
        Icon = icon, ToolTip = Loca.Get($"tt_guild_building_{what}"), Priority = priority, ClickDelegate = _ => open(),
    };
}
