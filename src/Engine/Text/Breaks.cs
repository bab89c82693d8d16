namespace Halvorn.Engine.Text;

/// <summary>Where a line may end.</summary>
internal static class Breaks
{
    /// <summary>Never at the beginning of a line.</summary>
    private const string Closing = "、。，．・：；？！）］｝」』】〉》〕〗ーゝゞ々ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮヵヶ…‥.,!?)%";

    /// <summary>Never at the end of a line.</summary>
    private const string Opening = "（［｛「『【〈《〔〖";

    /// <summary>Whether a line may end between this character and the next.</summary>
    public static bool After(ReadOnlySpan<char> text, int at)
    {
        if (at + 1 >= text.Length) return true;
        var (character, next) = (text[at], text[at + 1]);
        if (IsBlank(next) || char.IsLowSurrogate(next)) return false;
        if (IsBlank(character)) return true;
        if (character is '-' or '–' or '\u00AD') return char.IsLetter(next) && at > 0 && char.IsLetter(text[at - 1]);
        if (character is '\u200B') return true;
        return (IsIdeographic(character) || IsIdeographic(next)) && !Opening.Contains(character) && !Closing.Contains(next);
    }

    public static bool IsBlank(char character) => character is ' ' or '\t' or '\u3000';

    /// <summary>Scripts without spaces: a line may end nearly anywhere.</summary>
    private static bool IsIdeographic(char character) =>
        character is >= '\u2E80' and <= '\uA4CF' or >= '\uF900' and <= '\uFAFF' or >= '\uFF00' and <= '\uFFEF'
            or >= '\uD840' and <= '\uD87F';
}
