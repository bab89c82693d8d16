/*
 * Checks the small helpers for random picks, smallest elements, enum conversion, remainders and
 * the text of nested errors, each mostly at its edge cases.
 */
using Halvorn.Core.Util;

namespace Halvorn.Tests.Core.Util;

public sealed class UtilTests
{
    private enum Season { Spring, Summer, Autumn, Winter }

    [Fact]
    public void Lots_are_drawn_fairly_and_alike_for_a_seed()
    {
        int[] numbers = [.. Enumerable.Range(0, 50)];
        Assert.Equal(numbers.Randomized(7), numbers.Randomized(7));
        Assert.NotEqual(numbers, numbers.Randomized(7));
        // Sorting the shuffled numbers shows that none is lost or doubled.
        Assert.Equal(numbers, numbers.Randomized().Order());
        Assert.Equal(numbers, numbers.GetRandomDistinctElements(50).Order());
        Assert.Empty(numbers.GetRandomDistinctElements(0));

        // The call itself does not throw, because the sequence is lazy: the count is checked only
        // when the first element is read.
        var tooMany = numbers.GetRandomDistinctElements(51);
        Assert.Throws<ArgumentException>("count", () => tooMany.First());
    }

    [Fact]
    public void All_smallest_are_found_even_if_they_are_zero()
    {
        Assert.Equal([0, 0], new[] { 3, 0, 2, 0 }.ElemenentsWithMin(number => number));
        Assert.Equal(["ox", "ib"], new[] { "goose", "ox", "ib" }.ElemenentsWithMin(name => name.Length));
        // An empty source gives an empty result, where Min would throw for numbers.
        Assert.Empty(Array.Empty<int>().ElemenentsWithMin(number => number));
    }

    /// <summary>
    /// Digits are taken as the member's value, so 2 is Autumn, but 7 belongs to no member and
    /// becomes Spring. The expected value is an int, since a public method cannot take the private
    /// enum as a parameter.
    /// </summary>
    [Theory]
    [InlineData("2", false, Season.Autumn)]
    [InlineData("winter", true, Season.Winter)]
    [InlineData("winter", false, Season.Spring)]
    [InlineData("7", false, Season.Spring)]
    [InlineData(null, false, Season.Spring)]
    public void Unknown_members_become_the_default(string? text, bool ignoreCase, int expected) =>
        Assert.Equal((Season)expected, EnumConverter<Season>.Convert(text, ignoreCase));

    /// <summary>
    /// The operator % takes the sign of the dividend: -5 % 3 is -2, and adding 3 gives 1. Likewise
    /// 1 % -4 is 1, and adding -4 gives -3.
    /// </summary>
    [Theory]
    [InlineData(-5, 3, 1)]
    [InlineData(5, 3, 2)]
    [InlineData(-3, 3, 0)]
    [InlineData(1, -4, -3)]
    public void A_remainder_has_the_sign_of_the_divisor(int x, int mod, int expected) =>
        Assert.Equal(expected, MathUtil.PositiveModulo(x, mod));

    [Fact]
    public void Errors_within_errors_are_indented()
    {
        // Thrown for real so that the outer error has a stack trace, which the count of lines
        // below relies on. The inner one was never thrown and gives just its message.
        var error = Assert.Throws<FormatException>((Action)(() => throw new FormatException("outer", new ArgumentException("inner"))));
        var lines = error.GetFormatted().Split(Environment.NewLine);
        Assert.Equal(("outer", "\tinner", ""), (lines[0], lines[^2], lines[^1]));
        Assert.True(lines.Length > 3);
        Assert.Equal("", default(Exception).GetFormatted());
    }
}
