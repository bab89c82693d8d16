/*
 * Checks how durations, numbers, sizes, dates and markup are turned into text, and how written
 * numbers are read back. Most results depend on the language, so those tests first set up the
 * game's common texts through TestTexts and dispose of them at the end.
 */
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;

namespace Halvorn.Tests.Game.Texts;

public sealed class FormatTests
{
    /// <summary>
    /// These are the columns of the file of common texts, as TestTexts.Common expects them.
    /// </summary>
    private const int English = 1, German = 2;

    /// <summary>
    /// Fractions are rounded up before the time is split, so 59.2 seconds become a full minute and
    /// 3599.5 a full hour. Without the flag small parts are dropped: 3659 seconds are 1 h, 0 min
    /// and 59 s, told as one hour. With it they stay: 90061 is 86400 + 3600 + 60 + 1, so each unit
    /// shows a 1.
    /// </summary>
    [Theory]
    [InlineData(0, false, "0 s")]
    [InlineData(0.2f, false, "1\u00A0s")]
    [InlineData(59.2f, false, "1:00")]
    [InlineData(3599.5f, false, "1\u00A0h")]
    [InlineData(3659, false, "1\u00A0h")]
    [InlineData(3659, true, "1:00:59")]
    [InlineData(3720, false, "1:02\u00A0h")]
    [InlineData(86399, false, "23:59\u00A0h")]
    [InlineData(86400, false, "1\u00A0d\u00A00\u00A0h")]
    [InlineData(90061, true, "1\u00A0d\u00A01\u00A0h\u00A01\u00A0min\u00A01\u00A0s")]
    [InlineData(-90, false, "-30\u00A0s")]
    public void Durations_are_told_by_their_largest_parts(float seconds, bool all, string text)
    {
        using var texts = TestTexts.Common(English);
        Assert.Equal(text, DateUtils.timeSpanString(seconds, all));
    }

    /// <summary>
    /// Hours are not turned into days: 360061 seconds are 100 hours, 1 minute and 1 second. No
    /// texts are set up, since nothing here depends on the language.
    /// </summary>
    [Theory]
    [InlineData(0, "00:00:00")]
    [InlineData(0.5f, "00:00:01")]
    [InlineData(360_061, "100:01:01")]
    public void A_stopwatch_tells_all_of_it(float seconds, string text) => Assert.Equal(text, DateUtils.timeString(seconds));

    [Fact]
    public void Numbers_are_written_as_in_the_language_of_the_game()
    {
        // The German texts are disposed of before the English ones are set up, because both
        // register in the same static locator.
        using (TestTexts.Common(German))
        {
            Assert.Equal(["999", "-1.234", "3.000.000.000"], new[] { 999L, -1234L, 3_000_000_000L }.Select(StringUtils.FormatNumber));
            // A float holds 123456792 exactly, so the digits can be compared, and 1234567.1 is
            // kept as 1234567.125, which is written with one decimal.
            Assert.Equal(
                ["1.234,5", "12", "-0,5", "123.456.792", "1.234.567,1"],
                new[] { 1234.5f, 12f, -0.5f, 123_456_792f, 1_234_567.1f }.Select(StringUtils.FormatNumber));
            Assert.Equal("1.250\u00A0%", StringUtils.FormatPercent(1250));
            // 1572864 is 1.5 times 1024 times 1024, and 1.57 times a million, so the two units
            // give different numbers for the same size.
            Assert.Equal("1,50 MiB", StringUtils.HumanReadableBytesIEC(1_572_864));
            Assert.Equal("1,57 MB", StringUtils.HumanReadableBytesSI(1_572_864));
            Assert.Equal(-1234.5f, StringUtils.ParseFormatted("-1.234,5"));
            Assert.Equal(3_000_000_000L, StringUtils.ParseFormattedLong("3.000.000.000"));
            Assert.Equal((true, 2000), (StringUtils.TryParseTyped("2.000", out var typed), typed));
        }
        using (TestTexts.Common(English))
            Assert.Equal(("1,234.5", "10%"), (StringUtils.FormatNumber(1234.5f), StringUtils.FormatPercent(10)));
    }

    /// <summary>
    /// The column chooses the texts and the language chooses the names of months. With "HR" the
    /// month is still written in English.
    /// </summary>
    [Theory]
    [InlineData(English, "EN", "2 Mar, 08:05")]
    [InlineData(German, "DE", "2. März, 08:05")]
    [InlineData(English, "HR", "2 Mar, 08:05")]
    public void Months_are_named_in_the_language_of_the_game(int column, string language, string text)
    {
        using var texts = TestTexts.Common(column);
        texts.Localization.SetUserLanguage(language);
        Assert.Equal(text, DateUtils.MessageDateString(new(2026, 3, 2, 8, 5, 0)));
    }

    /// <summary>
    /// The line break between two opening tags goes, while the blanks beside words stay.
    /// </summary>
    [Fact]
    public void Markup_goes_with_the_blanks_between_tags() =>
        Assert.Equal("a word and more", StringUtils.RemoveTags("<b>\n<i>a word</i></b> and <u>more</u>"));
}
