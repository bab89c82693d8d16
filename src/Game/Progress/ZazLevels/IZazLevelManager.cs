namespace Halvorn.Fennic.Progress.ZazLevels;

/// <summary>Knows the rank of the player's zoo.</summary>
public interface IZazLevelManager
{
    /// <summary>0 until the mayor has given it one.</summary>
    int ZazLevel { get; }

    /// <summary>To any other, a lower one too.</summary>
    void ChangeZazLevel(int newLevel);

    /// <summary>Opens the ladder of the ranks, with the task that leads to the next.</summary>
    /// <param name="enqueued">It waits until no other window is open.</param>
    void ShowWindow(bool enqueued = false);
}
