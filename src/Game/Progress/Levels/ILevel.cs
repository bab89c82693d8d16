namespace Halvorn.Fennic.Progress.Levels;

/// <summary>How far the player has come.</summary>
public interface ILevel
{
    int Level { get; }

    /// <summary>All experience since the beginning.</summary>
    long Xp { get; }

    /// <summary>What the present level has needed.</summary>
    long CurrentLevelXp { get; }

    /// <summary>What the next level needs, if there is one.</summary>
    long NextLevelXp { get; }

    VOLevelTemplate CurrentLevelTemplate { get; }
    bool MaxLevelReached { get; }
}
