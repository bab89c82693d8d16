/*
 * Adds a button for the world map to the travel buttons of the base. The map button comes first
 * and is there even while the map is locked. ShowMap decides at the click whether to open the map
 * window or a popup that explains the lock.
 */
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Park.WorldMap;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Buildings.Travel;

/// <summary>Lets the player travel from the balloon station, also to where he has never been.</summary>
public sealed class TransportBuildingModule(BuildingDataProvider building, IMessageBus bus) : ParkTravelModule(building, bus)
{
    private readonly BuildingDataProvider building = building;

    public override IEnumerable<ContextMenuButtonConfig> GetButtonConfig()
    {
        // The base returns an empty list in this case too, but Prepend would still put the map
        // button in front of it.
        if (building.UnderConstruction) return [];

        // With two other parks on offer the menu has three buttons, the map first.
        return base.GetButtonConfig().Prepend(new()
        {
            Icon = "icon_worldmap_brown", ToolTip = Loca.Get("building_transport_context_menu_world_map"), ClickDelegate = _ => ShowMap(),
        });
    }

    /// <summary>The station is sold before the story knows where to fly.</summary>
    private void ShowMap()
    {
        if (ServiceLocator.GetService<IUnlockManager>().IsFeatureUnlocked(UnlockableFeature.WorldMap))
            Bus.Publish(new Navigate(this, typeof(WorldMapWindow)));
        else
            Bus.Show(new ShowTextMessage(
                this, Loca.Get("worldmap_feature_button_locked_tt_text"), Loca.Get("feature_button_locked_tt_title"), "icon_lock_grey"));
    }
}
