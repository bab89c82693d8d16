using System.Numerics;

namespace Halvorn.Fennic.Progress.Levels;

/// <summary>Counts the player's experience, and lets him reach new levels by it.</summary>
public interface IUserLevelProvider
{
    /// <summary>None until somebody is logged in.</summary>
    ILevel? Level { get; }

    /// <summary>The server counts by itself: this is for what it has been told of by a command.</summary>
    void GrantXp(long xp);

    /// <summary>An icon flies from a place in the park to the level bar, and the experience counts when it has arrived there.</summary>
    /// <param name="xp">How much it is.</param>
    /// <param name="worldPos">Where the player has earned it.</param>
    /// <param name="visualize">Without it, nothing flies and it counts at once.</param>
    /// <param name="onlyVisualize">It has been counted already.</param>
    void GrantXp(long xp, Vector3 worldPos, bool visualize = true, bool onlyVisualize = false);

    /// <summary>The highest level that so much experience reaches.</summary>
    VOLevelTemplate? GetLevelTemplateByXp(long xp);

    VOLevelTemplate? GetLevelTemplateByLevel(int level);
}
