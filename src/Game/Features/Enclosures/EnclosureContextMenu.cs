using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Rendering.Models;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>The menu of an enclosure.</summary>
public class EnclosureContextMenu : ParkObjectContextMenu;
