namespace Halvorn.Fennic.Features.Npcs.Views;

/// <summary>The tabs of the window of guests.</summary>
public enum UITab
{
    NPC_OVERVIEW = 0,
    NPC_SEARCH = 1,
}
