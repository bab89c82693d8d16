/*
 * Checks the text widgets: shortened names, running lines, pages that type themselves, extensions
 * that rewrite a text, and underlining. The tests add a widget to a GameScreen, let time pass
 * where it needs frames, and read its content or the elements it has made below itself. Around is
 * an extension that puts a sign on both sides of a text and records what it is told after a
 * rebuild.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Ui.Kit.Texts;

namespace Halvorn.Tests.Game.Ui.Kit;

public sealed class TextsTests : IDisposable
{
    private readonly GameScreen screen = new();

    /// <summary>
    /// The limit counts the kept characters without the dots, and -1 means no limit. In the last
    /// case five chars would end inside the first fox, which takes two, so the cut moves back to
    /// four.
    /// </summary>
    [Theory]
    [InlineData("Leo", 5, "Leo")]
    [InlineData("Simba", 5, "Simba")]
    [InlineData("Elephant", 5, "Eleph...")]
    [InlineData("Elephant", -1, "Elephant")]
    [InlineData("Zoo 🦊🦊", 5, "Zoo ...")]
    public void Long_names_are_shortened_between_characters(string name, int most, string shown)
    {
        var text = screen.Add(new LimitedLengthText { MaxLength = most, Content = name });
        // The tooltip keeps the full name even when nothing was cut off.
        Assert.Equal((shown, name), (text.Content, text.ToolTipTitle));
        text.ToggleLimited();
        Assert.Equal(name, text.Content);
        text.ToggleLimited();
        Assert.Equal(shown, text.Content);
    }

    [Fact]
    public void Text_runs_to_its_end_and_back_only_if_it_is_too_long()
    {
        var text = screen.Add(new ScrollText { Size = new(100, 24), Speed = 100, MaxSpeed = 100 });
        text.SetText("Leo", startScrolling: true);
        screen.Wait(1);
        // A text that fits gets no moving line, even though scrolling was asked for.
        Assert.Empty(text.Children);

        text.SetText("The golden elephant of the savanna", startScrolling: true);
        screen.Wait(0.1);
        var line = Assert.Single(text.Children);
        // The line is wider than the text's box, so this is negative: the X at which the end of
        // the line meets the right edge.
        var end = text.Width - line.Width;
        List<float> places = [];
        // Eight seconds are sampled, so that the run includes the way there and the way back. The
        // ranges below ask that both ends are reached and allow 8 units beyond them.
        for (var i = 0; i < 40; i++)
        {
            screen.Wait(0.2);
            places.Add(line.Transform.LocalPosition.X);
        }
        Assert.InRange(places.Min(), end - 8, end);
        Assert.InRange(places.Max(), 0, 8);

        text.Scrolling = false;
        screen.Wait();
        Assert.Empty(text.Children);
    }

    /// <summary>
    /// The dots don't count: the first page has 19 characters of the 20 allowed, and 23 with its
    /// dots. A word longer than a page is cut (Rhinoc, eroses), but a fox is kept whole even at a
    /// length of 1. Length 0 turns paging off, and an empty text still has one empty page.
    /// </summary>
    [Theory]
    [InlineData("The quick brown fox jumps over the lazy dog", 20, "The quick brown fox ...", "jumps over the ...", "lazy dog")]
    [InlineData("Rhinoceroses sleep", 6, "Rhinoc ...", "eroses ...", "sleep")]
    [InlineData("🦊🦊", 1, "🦊 ...", "🦊")]
    [InlineData("All on one page", 0, "All on one page")]
    [InlineData("", 4, "")]
    public void Pages_end_between_words(string text, int length, params string[] pages)
    {
        var typing = screen.Add(new SelfTypingText { CharactersPerPage = length, Content = text });
        // Each page is read before turning, so there are as many turns as pages, and the last one
        // leads back to the first page.
        Assert.Equal(pages, Enumerable.Range(0, pages.Length).Select(_ =>
        {
            var page = typing.Content;
            typing.ShowNextPage();
            return page;
        }));
        Assert.Equal(pages[0], typing.Content);
    }

    [Fact]
    public void Click_shows_the_rest_of_a_page_and_then_the_next_one()
    {
        var text = screen.Add(new SelfTypingText { CharactersPerPage = 12, Content = "Welcome to the zoo", Size = new(300, 100) });
        screen.Wait(0.3);
        // The page is still being typed here, so this click may only complete it. Turning the page
        // already would show "the zoo".
        screen.Click(text);
        Assert.Equal("Welcome to ...", text.Content);
        screen.Wait(2);
        screen.Click(text);
        Assert.Equal("the zoo", text.Content);
    }

    [Fact]
    public void Extensions_change_a_text_one_after_the_other_as_long_as_they_are_there()
    {
        var text = screen.Add(new ExtendableText { Content = "Leo" });
        // The extension added last is applied first: the stars go around Leo, then the dashes
        // around both.
        text.Object.Add(new Around { Sign = "-" });
        var stars = text.Object.Add(new Around { Sign = "*" });
        Assert.Equal("-*Leo*-", text.Content);
        screen.Wait(0.1);
        Assert.Equal(("-*Leo*-", "Leo"), (stars.Built, stars.Original));
        // Rebuilding is tied to a change, so time passing alone must not raise the count.
        var times = stars.Times;
        screen.Wait(0.1);
        Assert.Equal(times, stars.Times);

        text.Content = "Ada";
        screen.Wait(0.1);
        Assert.Equal("-*Ada*-", stars.Built);
        // Content itself isn't set again, so the stars can only go because the text is put
        // together anew without the extension.
        stars.Destroy();
        screen.Wait();
        Assert.Equal("-Ada-", text.Content);
    }

    /// <summary>
    /// Only the first pair of marks gets a line, and a closing mark before the opening one gets
    /// none. The marks vanish from the text in each case.
    /// </summary>
    [Theory]
    [InlineData("Please <u>read this</u> first.", "read this")]
    [InlineData("<u>All</u> of <u>it</u>", "All")]
    [InlineData("Nothing", null)]
    [InlineData("The </u>wrong<u> way", null)]
    public void A_line_is_drawn_below_the_words_between_the_marks(string content, string? underlined)
    {
        var text = screen.Add(new ExtendableText { Size = new(300, 24), Rich = false, Content = content });
        text.Object.Add<UnderlineSupport>();
        screen.Wait(0.1);
        Assert.DoesNotContain('<', text.Content);
        var line = text.Object.FindBelow<Wash>();
        Assert.Equal(underlined is not null, line is not null);
        if (line is null) return;

        // The place is looked up in the text without marks: "read this" starts at 7 and ends at
        // 16, and the carets there give the two ends of the line.
        var start = text.Content.IndexOf(underlined!, StringComparison.Ordinal);
        Assert.Equal(text.Shown.CaretAt(start).Left, line.Position.X, 0.1f);
        Assert.Equal(text.Shown.CaretAt(start + underlined!.Length).Left, line.Position.X + line.Width, 0.1f);
    }

    public void Dispose() => screen.Dispose();

    private sealed class Around : TextExtension
    {
        public required string Sign { get; init; }
        public string? Built { get; private set; }
        public string? Original { get; private set; }
        public int Times { get; private set; }

        public override string OnBeforeChangedText(ExtendableText text, string soFar) => $"{Sign}{soFar}{Sign}";

        /// <summary>
        /// The shown text already carries the signs of all extensions, while original is the
        /// content before any of them.
        /// </summary>
        public override void OnAfterRebuiltText(ExtendableText text, string original) =>
            (Built, Original, Times) = (text.Shown.Text, original, Times + 1);
    }
}
