using Halvorn.Engine.Layout;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Games.Minigames;

/// <summary>A friend thanks the player for his help, and the player says where he wants to go next.</summary>
public class MinigameFinishedNotification : StandardNotification
{
    /// <summary>Something else that the player has claimed here takes its place.</summary>
    [Operation]
    public void OnBoosterClaimed() => Close();
}
