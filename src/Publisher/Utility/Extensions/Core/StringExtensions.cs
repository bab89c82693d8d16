namespace Marvet.Core.Extensions;

/// <summary>Cutting a text in two.</summary>
public static class StringExtensions
{
    public static (string Before, string After) SplitOnceAt(this string text, int start, int splitLength) =>
        (text[..start], text[(start + splitLength)..]);

    public static (string Before, string After) SplitOnceAt(this string text, string split) =>
        text.TrySplitOnceAt(split, out var parts) ? parts : throw NotFound();

    public static (string Before, string After) SplitOnceAtLast(this string text, string split) =>
        text.TrySplitOnceAtLast(split, out var parts) ? parts : throw NotFound();

    /// <summary>Both parts are null when there is no such place.</summary>
    public static bool TrySplitOnceAt(this string text, string split, out (string Before, string After) parts) =>
        TrySplit(text, text.IndexOf(split, StringComparison.Ordinal), split.Length, out parts);

    /// <inheritdoc cref="TrySplitOnceAt"/>
    public static bool TrySplitOnceAtLast(this string text, string split, out (string Before, string After) parts) =>
        TrySplit(text, text.LastIndexOf(split, StringComparison.Ordinal), split.Length, out parts);

    private static bool TrySplit(string text, int start, int splitLength, out (string Before, string After) parts)
    {
        parts = start < 0 ? default : text.SplitOnceAt(start, splitLength);
        return start >= 0;
    }

    private static ArgumentException NotFound() => new("String did not contain the expected split pattern");
}
