using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Park.WorldMap;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Buildings.Travel;

/// <summary>Lets the player travel from the balloon station, also to where he has never been.</summary>
public sealed class TransportBuildingModule(BuildingDataProvider building, IMessageBus bus) : ParkTravelModule(building, bus)
{
    private readonly BuildingDataProvider building = building;

    public override IEnumerable<ContextMenuButtonConfig> GetButtonConfig()
    {
        var mapOpen = !building.UnderConstruction && ServiceLocator.GetService<IUnlockManager>().IsFeatureUnlocked(UnlockableFeature.WorldMap);
        return !mapOpen ? base.GetButtonConfig() : base.GetButtonConfig().Prepend(new()
        {
            Icon = "icon_worldmap_brown", ToolTip = Loca.Get("building_transport_context_menu_world_map"),
            ClickDelegate = _ => Bus.Publish(new Navigate(this, typeof(WorldMapWindow))),
        });
    }
}
