using System.Globalization;

namespace Halvorn.Engine.Text;

/// <summary>
/// In which direction the characters of a line run: even levels to the right, odd ones to the left, each inside the one below. This is
/// the Unicode algorithm as far as texts without control characters need it.
/// </summary>
internal static class Directions
{
    private enum Kind : byte { Neutral, Right, Left, Number, Separator, Mark }

    /// <returns>Whether any character runs to the left; otherwise all levels are 0.</returns>
    public static bool Find(ReadOnlySpan<char> text, Span<byte> levels)
    {
        levels.Clear();
        if (!text.ContainsAnyInRange('\u0590', '\uFEFC')) return false;

        var kinds = text.Length <= 512 ? stackalloc Kind[text.Length] : new Kind[text.Length];
        var (any, first) = (false, Kind.Neutral);
        for (var i = 0; i < text.Length; i++)
        {
            kinds[i] = KindOf(text[i]);
            if (kinds[i] is Kind.Mark) kinds[i] = i > 0 ? kinds[i - 1] : Kind.Neutral;
            any |= kinds[i] is Kind.Left;
            if (first is Kind.Neutral && kinds[i] is Kind.Left or Kind.Right) first = kinds[i];
        }
        if (!any) return false;
        var ground = first is Kind.Left || Language.IsRightToLeft ? 1 : 0;

        // A point or comma inside a number belongs to it.
        for (var i = 1; i < kinds.Length - 1; i++)
            if (kinds[i] is Kind.Separator && kinds[i - 1] is Kind.Number && kinds[i + 1] is Kind.Number) kinds[i] = Kind.Number;

        for (var i = 0; i < kinds.Length;)
        {
            if (kinds[i] is Kind.Left or Kind.Right or Kind.Number)
            {
                var inside = ground == 1 || (kinds[i] is Kind.Number && AfterLeft(kinds, i));
                levels[i] = (byte)(kinds[i] is Kind.Left ? 1 : inside ? 2 : 0);
                i++;
                continue;
            }
            var start = i;
            while (i < kinds.Length && kinds[i] is Kind.Neutral or Kind.Separator) i++;
            // What stands between two texts of one direction runs as they do, otherwise as the paragraph.
            var before = start == 0 ? ground == 1 : !RunsRight(kinds, start - 1);
            var after = i == kinds.Length ? ground == 1 : !RunsRight(kinds, i);
            levels[start..i].Fill((byte)(before == after ? before ? 1 : ground == 1 ? 2 : 0 : ground));
        }
        return true;
    }

    private static bool RunsRight(ReadOnlySpan<Kind> kinds, int at) =>
        kinds[at] is Kind.Right || (kinds[at] is Kind.Number && !AfterLeft(kinds, at));

    private static bool AfterLeft(ReadOnlySpan<Kind> kinds, int at)
    {
        while (--at >= 0)
            if (kinds[at] is Kind.Left or Kind.Right) return kinds[at] is Kind.Left;
        return Language.IsRightToLeft;
    }

    private static Kind KindOf(char character) => character switch
    {
        >= '0' and <= '9' or >= '\u0660' and <= '\u0669' or >= '\u06F0' and <= '\u06F9' => Kind.Number,
        '.' or ',' or ':' or '/' or '+' or '-' => Kind.Separator,
        >= '\u0590' and <= '\u08FF' or >= '\uFB1D' and <= '\uFDFF' or >= '\uFE70' and <= '\uFEFC' =>
            CharUnicodeInfo.GetUnicodeCategory(character) is UnicodeCategory.NonSpacingMark ? Kind.Mark : Kind.Left,
        _ when char.IsLetter(character) || char.IsSurrogate(character) => Kind.Right,
        _ when CharUnicodeInfo.GetUnicodeCategory(character) is UnicodeCategory.NonSpacingMark => Kind.Mark,
        _ => Kind.Neutral,
    };
}
