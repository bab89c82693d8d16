/*
 * Loads an article as XML and gathers its parts in order: words pile up until a picture or the end
 * closes them. Read first has TidyBlanks remove the blanks of the layout, then Convert walks
 * through each article element. Marks are not written on entering or leaving an element. Instead
 * each text looks at its place in the tree to see which elements begin or end with it, so a stray
 * blank node would put marks in the wrong place. An instance serves a single reading, as it
 * collects the result in its fields.
 */
using System.Globalization;
using System.Text;
using System.Xml;
using Halvorn.Engine.Text;

namespace Halvorn.Fennic.Integrations.CrossPromotion.News;

/// <summary>
/// Turns the markup of a web article into words and pictures. Only well-formed articles can be read, and nothing outside of them is
/// looked up.
/// </summary>
public sealed class ArticleReader
{
    /// <summary>No article that people write goes deeper.</summary>
    private const int Deepest = 100;

    /// <summary>
    /// Dropped together with all that lies in them.
    /// </summary>
    private static readonly string[] Ignored = ["input", "o", "w"];

    /// <summary>Elements that words stand in, so that a blank between two of them is one between words.</summary>
    private static readonly string[] Inline = ["a", "b", "em", "font", "i", "span", "strike", "strong", "u"];

    /// <summary>
    /// A document type raises an XmlException, which makes the article unreadable. So does a named
    /// entity that XML itself doesn't know, such as nbsp.
    /// </summary>
    private static readonly XmlReaderSettings Settings = new() { DtdProcessing = DtdProcessing.Prohibit, XmlResolver = null };

    private readonly List<ArticlePart> parts = [];
    private readonly StringBuilder words = new();

    private ArticleReader() { }

    /// <returns>None if the article can't be read.</returns>
    public static IReadOnlyList<ArticlePart>? Read(string html)
    {
        var document = new XmlDocument { XmlResolver = null, PreserveWhitespace = true };
        var reader = new ArticleReader();
        try
        {
            using var text = XmlReader.Create(new StringReader(html), Settings);
            document.Load(text);
            TidyBlanks(document, 0);
            // Words outside of an article element are left out. A well-formed text without such an
            // element gives an empty list, not null.
            foreach (var article in document.GetElementsByTagName("article").Cast<XmlNode>().ToArray()) reader.Convert(article);
        }
        catch (XmlException) { return null; }
        // The last words have no picture behind them that would close them.
        reader.EndWords();
        return reader.parts;
    }

    /// <summary>Keeps blanks between words. The others only lay out the source, and would count as items of lists.</summary>
    private static void TidyBlanks(XmlNode node, int depth)
    {
        // Runs before Convert, so it bounds that recursion as well. Read catches the exception and
        // returns null.
        if (depth > Deepest) throw new XmlException("The article goes too deep.");
        // A copy, because the loop adds and removes children.
        foreach (var child in node.ChildNodes.Cast<XmlNode>().ToArray())
        {
            TidyBlanks(child, depth + 1);
            if (child.NodeType is not (XmlNodeType.Whitespace or XmlNodeType.SignificantWhitespace)) continue;
            // The blank between a b and an i element becomes a text node, the only kind of node
            // from which Convert takes words. Between two p elements it just goes.
            if (Inline.Contains(child.PreviousSibling?.Name) && Inline.Contains(child.NextSibling?.Name))
                node.InsertBefore(node.OwnerDocument!.CreateTextNode(" "), child);
            node.RemoveChild(child);
        }
    }

    private void Convert(XmlNode node)
    {
        if (node.HasChildNodes)
        {
            if (Ignored.Contains(node.Name)) return;
            foreach (XmlNode child in node.ChildNodes) Convert(child);
            return;
        }
        switch (node.Name)
        {
            case "#text":
                // Only the words are escaped, so that they can't pass for marks; the marks
                // themselves must reach the widget as they are.
                words.Append(OpeningMarks(node)).Append(Markup.Escape(node.Value!)).Append(ClosingMarks(node));
                break;
            case "br":
                words.Append('\n');
                break;
            case "img":
                AddPicture(Attribute(node, "src"), LinkAround(node), isVideo: false);
                break;
            // IsPicture applies the same test, so the marks are closed and opened anew exactly
            // where a picture cuts the text. An iframe without a known video adds nothing.
            case "iframe" when Videos.PictureOf(Attribute(node, "src")) is { } video:
                AddPicture(video, Attribute(node, "src"), isVideo: true);
                break;
        }
    }

    private void AddPicture(string address, string link, bool isVideo)
    {
        // Because of this line break there is always a part of words before a picture, if only a
        // blank one. NewsContainer makes no widget for that.
        words.Append('\n');
        EndWords();
        parts.Add(new("", address, link, isVideo));
    }

    private void EndWords()
    {
        if (words.Length > 0) parts.Add(new(words.ToString()));
        words.Clear();
    }

    private static string LinkAround(XmlNode node)
    {
        // Goes outwards through all that surrounds the picture; the nearest link wins, even if its
        // address is empty.
        for (var at = node.ParentNode; at is not null; at = at.ParentNode)
            if (at.Name == "a") return Attribute(at, "href");
        return "";
    }

    /// <summary>Of all that begins with this text. A picture ends a piece of text, so behind it everything begins anew.</summary>
    private static string OpeningMarks(XmlNode text)
    {
        var marks = "";
        // Climbs for as long as nothing but a picture stands directly before. For a text in b in p
        // it meets b, then p, and puts each mark in front, so that the outer one opens first. With
        // text, picture and text in one b, both texts get their own bold marks.
        for (var at = text; at.ParentNode is { } parent && (at.PreviousSibling is null || EndsWithPicture(at.PreviousSibling)); at = parent)
            marks = OpeningMark(parent) + marks;
        return marks;
    }

    private static string ClosingMarks(XmlNode text)
    {
        var marks = "";
        // The mirror of OpeningMarks: it looks at what follows and appends, so that the inner
        // marks close first.
        for (var at = text; at.ParentNode is { } parent && (at.NextSibling is null || BeginsWithPicture(at.NextSibling)); at = parent)
            marks += ClosingMark(parent);
        return marks;
    }

    /// <summary>
    /// Looks at the innermost first node, so a picture wrapped in a link counts as well.
    /// </summary>
    private static bool BeginsWithPicture(XmlNode node)
    {
        while (node.FirstChild is { } first) node = first;
        return IsPicture(node);
    }

    private static bool EndsWithPicture(XmlNode node)
    {
        while (node.LastChild is { } last) node = last;
        return IsPicture(node);
    }

    private static bool IsPicture(XmlNode node) =>
        node.Name == "img" || node.Name == "iframe" && Videos.PictureOf(Attribute(node, "src")) is not null;

    /// <summary>
    /// Headings run from size 26 for h1 down to 21 for h6. A mark that needs an end must have the
    /// same condition here as in ClosingMark, or one would stand without the other.
    /// </summary>
    private static string OpeningMark(XmlNode node) => node.Name switch
    {
        "b" or "strong" => "<b>",
        "i" or "em" => "<i>",
        "u" => "<u>",
        "strike" => "<s>",
        "center" => "<align=\"center\">",
        ['h', >= '1' and <= '6' and var size] => $"<size={27 - (size - '0')}><b>",
        "font" when HasColour(node) => $"<color=\"{Attribute(node, "color")}\">",
        "a" when Attribute(node, "href") != "" => $"<link={Attribute(node, "href")}><color=\"blue\">",
        "p" or "div" or "code" or "blockquote" or "ul" or "ol" or "dl" => "\n",
        "table" when node.HasChildNodes => "\n",
        "tr" or "td" when node.PreviousSibling is not null && node.HasChildNodes => "\n",
        "dt" when node.PreviousSibling is not null => "\n",
        "dd" => "<space=15em>",
        "li" when node.ParentNode!.Name == "ul" => $"<space=5em><b>-</b>{Indent(node)}",
        "li" when node.ParentNode!.Name == "ol" => Number(node),
        _ => "",
    };

    /// <summary>
    /// The last item of a list ends without a line break, as no other item follows it.
    /// </summary>
    private static string ClosingMark(XmlNode node) => node.Name switch
    {
        "b" or "strong" => "</b>",
        "i" or "em" => "</i>",
        "u" => "</u>",
        "strike" => "</s>",
        "center" => "</align>",
        ['h', >= '1' and <= '6'] => "</b></size>",
        "font" when HasColour(node) => "</color>",
        "a" when Attribute(node, "href") != "" => "</color></link>",
        "p" or "div" or "code" or "blockquote" => "\n",
        "li" when node.ParentNode!.Name is "ul" or "ol" => node.NextSibling is null ? "</indent>" : "</indent>\n",
        _ => "",
    };

    /// <summary>The numbers of a list end below each other, however many digits they have.</summary>
    private static string Number(XmlNode item)
    {
        var number = 1;
        for (var before = item.PreviousSibling; before is not null; before = before.PreviousSibling) number++;
        var most = Digits(item.ParentNode!.ChildNodes.Count);
        // Shorter numbers start further right. In a list of 12 the longest has 2 digits, so item 3
        // gets 2.3 + 5 = 7.3em and item 10 gets 5em. Both have 2em behind them.
        var space = Math.Round((most - Digits(number)) * 2.3 + 5, 1);
        var behind = most > 1 ? $"<space={2 * most - 2}em>" : "";
        // A culture with a decimal comma would write 7,3 into the mark.
        return string.Create(CultureInfo.InvariantCulture, $"<space={space}em><b>{number}.</b>{Indent(item)}{behind}");
    }

    private static int Digits(int number) => number.ToString(CultureInfo.InvariantCulture).Length;

    private static string Indent(XmlNode item) => $"<indent={10 * Depth(item)}em>";

    /// <summary>In how many lists an item lies.</summary>
    private static int Depth(XmlNode item)
    {
        var depth = 0;
        // Each step goes from an item over its list to what holds that list. An item of a list
        // within another list's item takes two steps, and so gets an indent of 20em.
        for (var at = item; IsInList(at) && at.ParentNode?.ParentNode is { } above; at = above) depth++;
        return depth;
    }

    private static bool IsInList(XmlNode? node)
    {
        for (; node is not null; node = node.ParentNode)
            if (node.Name is "ol" or "ul") return true;
        return false;
    }

    /// <summary>A colour that nobody knows would be read as text.</summary>
    private static bool HasColour(XmlNode font) => Colours.Read(Attribute(font, "color")) is not null;

    /// <summary>
    /// Empty for a missing attribute, and also for nodes such as texts, which have no attributes at
    /// all.
    /// </summary>
    private static string Attribute(XmlNode node, string name) => node.Attributes?[name]?.Value ?? "";
}
