namespace Halvorn.Fennic.Progress.Levels;

/// <summary>Counts the player's experience, and lets him reach new levels by it.</summary>
public interface IUserLevelProvider
{
    /// <summary>None until somebody is logged in.</summary>
    ILevel? Level { get; }

    /// <summary>The server counts by itself: this is for what it has been told of by a command.</summary>
    void GrantXp(long xp);

    /// <summary>The highest level that so much experience reaches.</summary>
    VOLevelTemplate? GetLevelTemplateByXp(long xp);

    VOLevelTemplate? GetLevelTemplateByLevel(int level);
}
