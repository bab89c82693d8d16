namespace Halvorn.Fennic.Ui.Kit.Texts;

/// <summary>Cuts texts without breaking a character in two.</summary>
internal static class TextCuts
{
    /// <param name="count">How many UTF-16 units it may have; one character more if the first needs two of them.</param>
    public static string FirstCharacters(this string text, int count)
    {
        if (count >= text.Length) return text;
        if (count > 0 && char.IsHighSurrogate(text[count - 1])) count += count > 1 ? -1 : 1;
        return text[..Math.Max(count, 0)];
    }
}
