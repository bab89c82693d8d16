using System.Globalization;
using System.Text.RegularExpressions;

namespace Halvorn.Fennic.App.Texts;

/// <summary>Writes numbers as the player's language does, and strips texts of their markup.</summary>
public static partial class StringUtils
{
    private static readonly string[] BytePrefixIEC = ["B", "KiB", "MiB", "GiB", "TiB", "PiB", "EiB"];

    private static NumberFormatInfo format = new();

    /// <summary>Made anew only when the language changes.</summary>
    private static NumberFormatInfo Format
    {
        get
        {
            var (group, point) = (Loca.Get("string_format_separator_thousand"), Loca.Get("string_format_separator_decimal"));
            if (format.NumberGroupSeparator != group || format.NumberDecimalSeparator != point)
                format = new() { NumberGroupSeparator = group, NumberDecimalSeparator = point };
            return format;
        }
    }

    public static string FormatNumber(long value) => value.ToString("N0", Format);

    public static string FormatNumber(float value) => value.ToString("#,0.######", Format);

    public static string RemoveTags(string message) => Tags().Replace(message, "");

    public static string HumanReadableBytesIEC(long bytes)
    {
        var (scaled, prefix) = ((double)bytes, 0);
        for (; scaled >= 1024 && prefix < BytePrefixIEC.Length - 1; prefix++) scaled /= 1024;
        return $"{scaled.ToString("F2", Format)} {BytePrefixIEC[prefix]}";
    }

    /// <summary>With the blanks between two of them.</summary>
    [GeneratedRegex(@"<[^>]+>\s+(?=<)|<[^>]+>")]
    private static partial Regex Tags();
}
