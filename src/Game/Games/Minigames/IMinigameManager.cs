namespace Halvorn.Fennic.Games.Minigames;

/// <summary>Chooses the little game of a visit.</summary>
public interface IMinigameManager
{
    /// <returns>The game, which runs; none if the park on the screen has room for none of them.</returns>
    IMinigame? StartRandomMinigame(IMinigameHost host);
}
