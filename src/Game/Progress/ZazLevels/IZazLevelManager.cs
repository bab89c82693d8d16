namespace Halvorn.Fennic.Progress.ZazLevels;

/// <summary>Knows the rank of the player's zoo.</summary>
public interface IZazLevelManager
{
    /// <summary>Opens the ladder of the ranks, with the task that leads to the next.</summary>
    /// <param name="enqueued">It waits until no other window is open.</param>
    void ShowWindow(bool enqueued = false);
}
