using System.Globalization;
using System.Text.RegularExpressions;

namespace Halvorn.Fennic.App.Texts;

/// <summary>Writes numbers as the player's language does, and strips texts of their markup.</summary>
public static partial class StringUtils
{
    private static readonly string[] BytePrefixIEC = ["B", "KiB", "MiB", "GiB", "TiB", "PiB", "EiB"];
    private static readonly string[] BytePrefixSI = ["B", "kB", "MB", "GB", "TB", "PB", "EB"];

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

    /// <summary>With as many decimals as tell it from the next float, and no more.</summary>
    public static string FormatNumber(float value) => float.IsInteger(value)
        ? value.ToString("N0", Format) : double.Parse($"{value}").ToString("#,0.#########", Format);

    /// <summary>Without decimals, whatever kind of number the caller has.</summary>
    public static string FormatNumberSimple(long value) => FormatNumber(value);

    /// <summary>With the sign of percent as the language sets it: 10%, in German 10 %.</summary>
    public static string FormatPercent(long percent) => $"{FormatNumber(percent)}{Loca.Get("string_format_percent")}";

    /// <summary>Reads what <see cref="FormatNumber(float)"/> has written.</summary>
    /// <exception cref="FormatException">It is no number.</exception>
    public static float ParseFormatted(string formatNumber) => float.Parse(Ungrouped(formatNumber), NumberStyles.Float, Format);

    /// <summary>Reads what <see cref="FormatNumber(long)"/> has written.</summary>
    /// <exception cref="FormatException">It is no whole number.</exception>
    public static long ParseFormattedLong(string formatNumber) => long.Parse(Ungrouped(formatNumber), NumberStyles.Integer, Format);

    /// <summary>Reads what a player has typed, with groups or without.</summary>
    public static bool TryParseTyped(string text, out int number) =>
        int.TryParse(text, NumberStyles.Integer | NumberStyles.AllowThousands, Format, out number);

    public static string RemoveTags(string message) => Tags().Replace(message, "");

    public static string HumanReadableBytesIEC(long bytes) => HumanReadableBytes(bytes, 1024, BytePrefixIEC);

    public static string HumanReadableBytesSI(long bytes) => HumanReadableBytes(bytes, 1000, BytePrefixSI);

    private static string Ungrouped(string number) => Format.NumberGroupSeparator is { Length: > 0 } gap ? number.Replace(gap, "") : number;

    private static string HumanReadableBytes(long bytes, int step, string[] units)
    {
        var (scaled, prefix) = ((double)bytes, 0);
        for (; scaled >= step && prefix < units.Length - 1; prefix++) scaled /= step;
        return $"{scaled.ToString("F2", Format)} {units[prefix]}";
    }

    /// <summary>With the blanks between two of them.</summary>
    [GeneratedRegex(@"<[^>]+>\s+(?=<)|<[^>]+>")]
    private static partial Regex Tags();
}
