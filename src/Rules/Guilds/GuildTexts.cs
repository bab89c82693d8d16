namespace Halvorn.Fennic.Rules.Guilds;

/// <summary>What players may write about their guilds.</summary>
public static class GuildTexts
{
    public const int ShortestName = 3, LongestName = 24;

    /// <summary>Without blanks around it.</summary>
    public static bool IsName(string text) => text.Length is >= ShortestName and <= LongestName && text == text.Trim() && !text.Any(char.IsControl);

    /// <summary>Lines may be broken, but nothing else that can't be seen is taken.</summary>
    public static bool IsFit(string text, int shortest, int longest) =>
        text.Trim().Length >= shortest && text.Length <= longest && !text.Any(static sign => char.IsControl(sign) && sign != '\n');
}
