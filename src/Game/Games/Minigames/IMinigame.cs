using System.Numerics;

namespace Halvorn.Fennic.Games.Minigames;

/// <summary>A little game in somebody else's park. Each of its jobs helps him.</summary>
public interface IMinigame
{
    event MinigameProgressChanged? OnProgressChanged;

    MinigameType Type { get; }
    int JobsDone { get; }

    /// <summary>Known as soon as it has started.</summary>
    int TotalJobs { get; }

    /// <summary>Where the reward of a job flies to, from the middle of the canvas.</summary>
    Vector2 ProgressEffectTarget { get; set; }

    /// <summary>Whether it can be played in the park on the screen. Asking changes nothing.</summary>
    bool ValidateConditions();

    void Start(IMinigameHost host);

    /// <summary>Offers the player to have all open jobs done for a price.</summary>
    void Accelerate();

    /// <summary>Moves the camera to an open job.</summary>
    void FindNext();

    /// <summary>The player leaves, whether it is finished or not.</summary>
    void Cleanup();
}
