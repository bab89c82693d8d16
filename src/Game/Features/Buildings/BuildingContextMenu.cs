using Halvorn.Fennic.Input.ContextMenus;

namespace Halvorn.Fennic.Features.Buildings;

/// <summary>The menu of a building, and the base of those of stores and upgrades.</summary>
public class BuildingContextMenu : ParkObjectContextMenu
{
    public override bool UseOverlay => false;

    protected BuildingDataProvider DataProvider => Entity.GetModule<BuildingDataProvider>()!;
}
