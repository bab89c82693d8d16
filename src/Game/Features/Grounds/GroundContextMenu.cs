using Halvorn.Fennic.Input.ContextMenus;

namespace Halvorn.Fennic.Features.Grounds;

/// <summary>The menu of a tile of a path.</summary>
public class GroundContextMenu : ParkObjectContextMenu
{
    public override bool UseOverlay => false;
}
