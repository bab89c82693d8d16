namespace Halvorn.Fennic.Features.Buildings.Travel;

/// <summary>The menu of a building that leads to other parks.</summary>
public class TransportBuildingContextMenu : BuildingContextMenu;
