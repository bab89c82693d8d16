namespace Halvorn.Fennic.Games.Minigames;

/// <summary>The visit in which a little game is played.</summary>
public interface IMinigameHost
{
    /// <summary>Sells the player the rest of the jobs.</summary>
    /// <param name="onAccelerateConfirmed">Called once they are paid for, and only then.</param>
    void Accelerate(Action onAccelerateConfirmed);
}
