namespace Halvorn.Fennic.Rules.Guilds;

/// <summary>How long the names of guilds are.</summary>
public static class GuildTexts
{
    public const int ShortestName = 3, LongestName = 24;

    /// <param name="text">Without blanks around it.</param>
    public static bool IsName(string text) => text.Length is >= ShortestName and <= LongestName;
}
