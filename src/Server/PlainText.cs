using System.Globalization;
using System.Text;

namespace Halvorn.Fennic.Server;

/// <summary>Makes what a player has written fit for others to read: in any script, but without signs that only disturb.</summary>
internal static class PlainText
{
    /// <summary>They join letters and pictures to one sign, and belong to ordinary writing.</summary>
    private static readonly Rune[] Joiners = [new('\u200C'), new('\u200D')];

    /// <param name="text">What was written.</param>
    /// <param name="longest">In UTF-16 units, as the client counts. No sign is cut in half.</param>
    /// <param name="lines">It may have several lines.</param>
    public static string Of(string text, int longest, bool lines = false)
    {
        var clean = new StringBuilder();
        foreach (var sign in text.ReplaceLineEndings("\n").Trim().EnumerateRunes())
        {
            var shown = sign.Value == '\n' ? new Rune(lines ? '\n' : ' ') : sign;
            if (!IsShown(shown)) continue;
            if (clean.Length + shown.Utf16SequenceLength > longest) break;
            clean.Append(shown);
        }
        return clean.ToString().Trim();
    }

    private static bool IsShown(Rune sign) => sign.Value == '\n' || Joiners.Contains(sign) || Rune.GetUnicodeCategory(sign) is not
        (UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.Surrogate or UnicodeCategory.PrivateUse
            or UnicodeCategory.OtherNotAssigned or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator);
}
