/*
 * Checks how the markup of a news article becomes a list of parts with text, picture and link. The
 * tests wrap a piece of markup in an article element, read it and compare the parts or their
 * joined text. Whatever cannot be read as a whole must give null instead of half an article.
 */
using Halvorn.Fennic.Integrations.CrossPromotion.News;

namespace Halvorn.Tests.Game.CrossPromotion;

public sealed class ArticleReaderTests
{
    /// <summary>
    /// Unknown elements vanish with their content, but a font with a bad colour loses only the mark
    /// and keeps its text. A literal &lt; gets the invisible word joiner U+2060 behind it, which
    /// sets it apart from a mark.
    /// </summary>
    [Theory]
    [InlineData("<p><b>Bold</b> and plain</p>", "\n<b>Bold</b> and plain\n")]
    [InlineData("<h2>Title</h2>", "<size=25><b>Title</b></size>")]
    [InlineData("one<br/>two<!-- three --><input>four</input>", "one\ntwo")]
    [InlineData("<ul><li>a</li><li>b</li></ul>", "\n<space=5em><b>-</b><indent=10em>a</indent>\n<space=5em><b>-</b><indent=10em>b</indent>")]
    [InlineData("<a href='https://example.org'>here</a>", "<link=https://example.org><color=\"blue\">here</color></link>")]
    [InlineData("<b>two</b> <i>words</i>", "<b>two</b> <i>words</i>")]
    [InlineData("<ol>\n  <li>a</li>\n</ol>", "\n<space=5em><b>1.</b><indent=10em>a</indent>")]
    [InlineData("<font color='red'>red</font> <font color='#no'>plain</font>", "<color=\"red\">red</color> plain")]
    [InlineData("1 &lt; 2 &#38; 3", "1 <\u2060 2 & 3")]
    [InlineData("<iframe src='http://['/>rest", "rest")]
    public void Markup_becomes_marks(string html, string expected) =>
        Assert.Equal(expected, string.Concat(ArticleReader.Read($"<article>{html}</article>")!.Select(static part => part.Text)));

    [Fact]
    public void The_numbers_of_a_long_list_stand_below_each_other()
    {
        var items = string.Concat(Enumerable.Range(1, 12).Select(static number => $"<li>{number}</li>"));
        // The whole list is one part. Trim removes the line break in front, so that index 0 is the
        // first item.
        var lines = Assert.Single(ArticleReader.Read($"<article><ol>{items}</ol></article>")!).Text.Trim().Split('\n');
        // With twelve items, numbers of one digit start 2.3em further right than those of two, at
        // 7.3em instead of 5em.
        Assert.Equal("<space=7.3em><b>1.</b><indent=10em><space=2em>1</indent>", lines[0]);
        Assert.Equal("<space=5em><b>10.</b><indent=10em><space=2em>10</indent>", lines[9]);
    }

    /// <summary>
    /// The bold mark is closed before the picture and opened again after it, because each text is a
    /// part of its own and needs complete marks.
    /// </summary>
    [Fact]
    public void A_picture_stands_between_two_texts_and_keeps_its_link() => Assert.Equal(
        [
            new("\n<b>Look: </b>\n\n"),
            new("", "https://example.org/a.png", "https://example.org"),
            new("\n<b> There!</b>\n"),
        ],
        ArticleReader.Read("<article><p><b>Look: <a href='https://example.org'><img src='https://example.org/a.png'/></a> There!</b></p></article>")!);

    [Theory]
    [InlineData("//www.youtube.com/embed/abc", "abc")]
    [InlineData("https://youtu.be/abc", "abc")]
    [InlineData("www.youtube.com/watch?x=1&v=abc", "abc")]
    [InlineData("https://example.org/embed/abc", null)]
    public void A_video_is_shown_by_its_picture(string source, string? id)
    {
        // The source is escaped because the article is read as XML, and the link must come back
        // unescaped.
        var parts = ArticleReader.Read($"<article><iframe src=\"{source.Replace("&", "&amp;")}\"/></article>")!;
        // An address of another host gives no picture, whether there is a part or none.
        Assert.Equal(id is null ? null : $"https://img.youtube.com/vi/{id}/maxresdefault.jpg", parts.LastOrDefault()?.Picture);
        if (id is not null) Assert.Equal((source, true), (parts[^1].Link, parts[^1].IsVideo));
    }

    /// <summary>
    /// XML does not know nbsp without a declaration, the second article leaves p open, and the
    /// third wants a file from the disk through an entity.
    /// </summary>
    [Theory]
    [InlineData("<article>one&nbsp;two</article>")]
    [InlineData("<article><p>one</article>")]
    [InlineData("<!DOCTYPE article [<!ENTITY e SYSTEM 'file:///etc/passwd'>]><article>&e;</article>")]
    public void What_is_not_well_formed_or_reaches_outside_is_no_article(string html) => Assert.Null(ArticleReader.Read(html));

    /// <summary>
    /// Nesting this deep must end in null. A stack overflow cannot be caught in .NET and would take
    /// the whole test run down.
    /// </summary>
    [Fact]
    public void A_bottomless_article_is_none() =>
        Assert.Null(ArticleReader.Read($"<article>{string.Concat(Enumerable.Repeat("<b>", 50_000))}x{string.Concat(Enumerable.Repeat("</b>", 50_000))}</article>"));
}
