using System.Text.RegularExpressions;

namespace Halvorn.Fennic.App.Texts;

/// <summary>Cleaning texts that come from players.</summary>
public static partial class StringExtensions
{
    /// <summary>Without all characters that players can't type everywhere: names are written in plain letters.</summary>
    public static string GetValidUnicode(this string text) => Foreign().Replace(text, "");

    [GeneratedRegex("[^\0-\x7F]+")]
    private static partial Regex Foreign();
}
