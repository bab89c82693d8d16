/*
 * Checks how text is broken into lines, shrunk, measured and searched, and how markup is read.
 * Most tests lay out a Paragraph in one shared style within a TextRoom that sets the width and
 * options, then look at its lines, carets or links. Positions are found by searching
 * paragraph.Text, which no longer holds the marks, so indexes into the marked-up source would not
 * fit.
 */
using Halvorn.Engine.Text;
using SkiaSharp;

namespace Halvorn.Tests.Engine.Writing;

public sealed class ParagraphTests
{
    private static readonly TextStyle Style = new(20, Fonts.Medium, SKColors.Black);

    /// <summary>
    /// The bars in the expected text stand for line ends, so two in a row mean an empty line. A
    /// word too long for the room is cut, but a change of style inside a word, as in \"package\",
    /// is no place to break.
    /// </summary>
    [Theory]
    [InlineData("Good morning, dear visitors of the zoo", 160, "Good morning,|dear visitors of|the zoo")]
    [InlineData("Zeile eins\n\nZeile drei", 400, "Zeile eins||Zeile drei")]
    [InlineData("お腹が空いているようです。", 130, "お腹が空いて|いるようで|す。")]
    [InlineData("Доброе утро, дорогие гости", 150, "Доброе утро,|дорогие гости")]
    [InlineData("الحديقة الكبيرة", 110, "الحديقة|الكبيرة")]
    [InlineData("Donaudampfschifffahrt", 120, "Donaudampfschifff|ahrt")]
    [InlineData("A well-kept <b>pac</b>kage", 80, "A well-|kept|package")]
    public void Lines_end_where_their_script_allows(string text, float width, string lines)
    {
        var paragraph = new Paragraph(text, Style, new TextRoom(width) { Rich = true, Balanced = false });
        Assert.Equal(lines, string.Join('|', paragraph.Lines.Select(line => paragraph.Text[line.Start..line.End].Trim())));
        Assert.True(paragraph.Width <= width + 1);
    }

    [Fact]
    public void A_word_that_lacks_a_trifle_of_room_stays_whole()
    {
        var width = new Paragraph("Good morning,", Style, new TextRoom()).Width - 0.3f;
        // Shrinking is switched off, so the words stay together because of a tolerance in the line
        // breaking and not because of smaller letters.
        var paragraph = new Paragraph("Good morning, dear guests", Style, new TextRoom(width) { Shrinks = false });
        Assert.Equal("Good morning,", paragraph.Text[paragraph.Lines[0].Start..paragraph.Lines[0].End].Trim());
    }

    [Theory]
    [InlineData("<space=5em>-<indent=10em>one two three", 0)]
    [InlineData("<space=2em>10.<indent=10em>one two three", 0)]
    [InlineData("<indent=10em>one two three", 10)]
    public void All_lines_of_an_item_begin_behind_its_mark(string text, int first)
    {
        var paragraph = new Paragraph(text, Style, new TextRoom(130) { Rich = true, Balanced = false });
        // The caret behind a single blank gives the blank's width, and the expected places count
        // 10em as ten of these.
        var blank = new Paragraph(" ", Style, new TextRoom()).CaretAt(1).Left;
        // U+FFFC stands in the text for a gap made by a mark. What follows the last one is the
        // text of the line; a line without one is taken whole.
        Assert.Equal(["one two", "three"], paragraph.Lines.Select(line => paragraph.Text[line.Start..line.End].Split('\uFFFC')[^1].Trim()));
        Assert.Equal(first * blank, paragraph.Lines[0].X, 0.1f);
        foreach (var word in (string[])["one", "three"])
            Assert.Equal(10 * blank, paragraph.CaretAt(paragraph.Text.IndexOf(word, StringComparison.Ordinal)).Left, 0.1f);
    }

    /// <summary>
    /// With two lines allowed the same text wraps at full size; with one it shrinks to 0.85. Only
    /// the longest text is shortened, and it has shrunk to 0.65 as well.
    /// </summary>
    [Theory]
    [InlineData("Save", 200, 1, 1, false)]
    [InlineData("Save all changes now", 180, 1, 0.85f, false)]
    [InlineData("Save all changes now", 180, 2, 1, false)]
    [InlineData("Save all the many changes that were made since yesterday", 180, 1, 0.65f, true)]
    public void Letters_shrink_before_any_are_left_out(string text, float width, int lines, float scale, bool shortened)
    {
        var paragraph = new Paragraph(text, Style, new TextRoom(width, Lines: lines));
        Assert.Equal((scale, shortened), (paragraph.Scale, paragraph.Shortened));
        Assert.True(paragraph.Lines.Count <= lines && paragraph.Width <= width + 1);
    }

    [Theory]
    [InlineData("Simba und Nala")]
    [InlineData("<b>Сим</b>ба и <size=30>Нала</size>")]
    [InlineData("ライオン2匹")]
    [InlineData("أسد ولبؤة 25")]
    [InlineData("Fennic: ثعلب 3.5 m")]
    public void A_click_finds_the_letter_that_the_caret_stands_before(string text)
    {
        var paragraph = new Paragraph(text, Style, new TextRoom(90) { Rich = true });
        for (var i = 0; i < paragraph.Text.Length; i++)
        {
            var caret = paragraph.CaretAt(i);
            var found = paragraph.CaretAt(paragraph.CharacterAt(caret.Left, caret.MidY));
            // The places of the carets are compared and not the indexes, because two characters
            // may share one place.
            Assert.Equal((caret.Left, caret.Top), (found.Left, found.Top));
        }
    }

    /// <summary>
    /// The text begins with an Arabic word and so runs from right to left: the number stands left
    /// of it and the name further left. Within the number and the name the order stays left to
    /// right.
    /// </summary>
    [Fact]
    public void Numbers_and_foreign_words_keep_their_direction()
    {
        var paragraph = new Paragraph("ثمن 1,200 (Fennic)", Style, new TextRoom());
        float Left(string part) => paragraph.CaretAt(paragraph.Text.IndexOf(part, StringComparison.Ordinal)).Left;
        Assert.True(Left("1,200") < Left("ثمن"));
        Assert.True(Left("1,200") < Left("200"));
        Assert.True(Left("Fennic") < Left("1,200"));
        Assert.True(Left("Fennic") < Left("nic"));
    }

    /// <summary>
    /// Unclosed and wrongly nested marks vanish too, while unknown ones and bare angle brackets
    /// stay as text. A sprite counts as one character.
    /// </summary>
    [Theory]
    [InlineData("<b>Two</b> <color=#FF0000>red</color> lions", "Two red lions")]
    [InlineData("5 < 6 and 7 > 3", "5 < 6 and 7 > 3")]
    [InlineData("<i>open", "open")]
    [InlineData("<b><u>crossed</b></u>!", "crossed!")]
    [InlineData("one<br>two <shrug>", "one\ntwo <shrug>")]
    [InlineData("<sprite=\"coin\" index=0>500", "\uFFFC500")]
    public void Marks_are_not_read_as_words(string text, string words) => Assert.Equal(words, Markup.Plain(text));

    [Fact]
    public void What_players_write_is_no_mark()
    {
        var name = Markup.Escape("<size=99>Leo</size>");
        // The word joiner U+2060 is taken out before comparing. It has no width, so the escaped
        // name must measure the same as the plain one.
        Assert.Equal("<size=99>Leo</size>", Markup.Plain($"<b>{name}</b>").Replace("\u2060", ""));
        var (plain, rich) = (new Paragraph("<size=99>Leo</size>", Style, new()), new Paragraph(name, Style, new() { Rich = true }));
        Assert.Equal(plain.Width, rich.Width, 0.01f);
    }

    [Fact]
    public void A_link_knows_where_it_leads()
    {
        var paragraph = new Paragraph("Read <link=\"news/3\">the news</link> now", Style, new TextRoom { Rich = true });
        // The point lies 2 to the right of the caret, inside the first letter, and 10 down, within
        // the only line.
        string? At(string part) => paragraph.LinkAt(paragraph.CaretAt(paragraph.Text.IndexOf(part, StringComparison.Ordinal)).Left + 2, 10);
        Assert.Equal((null, "news/3", null), (At("Read"), At("news"), At("now")));
    }
}
