using System.Globalization;
using System.Text;
using SkiaSharp;

namespace Halvorn.Engine.Text;

/// <summary>
/// Texts may hold marks: b, i, u, s, color=#RRGGBB or a name, size=N, link=TARGET, align=center, indent=N and space=N (N blanks wide), br, and
/// icon=NAME or sprite=NAME for a picture in the line. An indent holds from where it stands, so that a number or a dash has its place
/// before it. Whatever else stands in angle brackets is text.
/// </summary>
public static class Markup
{
    /// <summary>Stands where an icon or a gap is, so that positions in the text stay true.</summary>
    internal const char Placeholder = '\uFFFC';

    private static readonly string[] Pairs = ["b", "i", "u", "s", "size", "color", "link", "align", "indent"];

    /// <summary>The text as it is read, without marks.</summary>
    public static string Plain(string text) => text.Contains('<') ? Read(text, PlainStyle.Value).Text : text;

    /// <summary>What a player wrote, so that none of it is taken for a mark.</summary>
    public static string Escape(string text) => text.Replace("<", "<\u2060");

    internal static (string Text, List<Span> Spans) Read(string text, TextStyle style)
    {
        if (!text.Contains('<')) return (text, [new(text.Length, style)]);

        var plain = new StringBuilder(text.Length);
        List<Span> spans = [];
        Stack<(string Tag, Span Before)> open = [];
        var now = new Span(0, style);
        for (var at = 0; at < text.Length;)
        {
            if (text[at] != '<' || text.IndexOf('>', at) is not (> 0 and var end) || !Apply(text.AsSpan(at + 1, end - at - 1)))
            {
                plain.Append(text[at++]);
                continue;
            }
            at = end + 1;
        }
        Close();
        return (plain.ToString(), spans);

        void Close()
        {
            if (plain.Length > (spans.Count == 0 ? 0 : spans[^1].End) || spans.Count == 0) spans.Add(now with { End = plain.Length });
        }

        bool Apply(ReadOnlySpan<char> mark)
        {
            if (mark is ['/', .. var name])
            {
                var closed = name.ToString().ToLowerInvariant();
                if (!open.Any(mark => mark.Tag == closed)) return Array.IndexOf(Pairs, closed) >= 0;
                Close();
                while (open.Pop() is var (tagged, before))
                {
                    now = before;
                    if (tagged == closed) return true;
                }
                return true;
            }
            var split = mark.IndexOf('=');
            var tag = (split < 0 ? mark : mark[..split]).Trim().ToString().ToLowerInvariant();
            var value = split < 0 ? "" : ValueIn(mark[(split + 1)..]);
            switch (tag)
            {
                case "br":
                    plain.Append('\n');
                    return true;
                case "icon" or "sprite" when value != "":
                    Insert(now with { Icon = value });
                    return true;
                case "space" when Number(value) is { } width:
                    Insert(now with { Gap = width * BlankIn(now.Style) });
                    return true;
            }
            if (Changed(now, tag, value) is not { } next) return false;
            Close();
            open.Push((tag, now));
            now = next;
            if (tag == "indent" && plain.Length > 0 && plain[^1] != '\n') Insert(now with { ReachesIndent = true });
            return true;
        }

        void Insert(Span single)
        {
            Close();
            plain.Append(Placeholder);
            spans.Add(single with { End = plain.Length });
        }
    }

    private static Span? Changed(Span now, string tag, string value) => tag switch
    {
        "b" => now with { Style = now.Style with { Font = Fonts.Bold } },
        "i" => now with { Style = now.Style with { Italic = true } },
        "u" => now with { Style = now.Style with { Underlined = true } },
        "s" => now with { Style = now.Style with { Struck = true } },
        "size" when Number(value) is { } size and > 0 => now with { Style = now.Style with { Size = size } },
        "color" when Colours.Read(value) is { } colour => now with { Style = now.Style with { Colour = colour } },
        "link" when value != "" => now with { Link = value },
        "align" => now with { Align = value switch { "center" => 0.5f, "right" => 1, _ => 0 } },
        "indent" when Number(value) is { } indent => now with { Indent = indent * BlankIn(now.Style) },
        _ => null,
    };

    private static float BlankIn(TextStyle style) => style.Font.FaceFor(' ', null).Shape(" ", false).Width * style.Size;

    /// <summary>What follows the sign, with or without quotes; further attributes are of no concern.</summary>
    private static string ValueIn(ReadOnlySpan<char> text)
    {
        text = text.Trim();
        if (text is ['"', ..] && text[1..].IndexOf('"') is >= 0 and var end) return text[1..(end + 1)].ToString();
        return (text.IndexOf(' ') is > 0 and var blank ? text[..blank] : text).ToString();
    }

    private static float? Number(string text) =>
        float.TryParse(text.TrimEnd('e', 'm', 'p', 'x'), NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number : null;

    private static readonly Lazy<TextStyle> PlainStyle = new(() => new TextStyle(16, Fonts.Medium, SKColors.Black));
}
