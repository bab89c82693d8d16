namespace Halvorn.Fennic.Rules.Achievements;

/// <summary>How the levels of an achievement are counted by what waits for them.</summary>
public static class AchievementLevels
{
    /// <summary>Whoever works on the last level is credited with all.</summary>
    public static int Completed(int finished, int levels) => finished + 1 < levels ? finished : levels;
}
