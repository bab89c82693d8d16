using Halvorn.Fennic.Motion.Geometry;

namespace Halvorn.Tests.Game.Motion;

public sealed class ColourTests
{
    [Theory]
    [InlineData("#FF8000", 0xFFFF8000)]
    [InlineData("xff8000", 0xFFFF8000)]
    [InlineData("FF8000", 0)]
    [InlineData(null, 0)]
    public void A_colour_is_read_from_seven_characters(string? text, uint packed) => Assert.Equal(packed, Colour.FromHexString(text).RGBA);

    [Fact]
    public void Channels_are_cut_to_bytes() => Assert.Equal("#FF7F00", new Colour(1.5f, 0.5f, -0.2f, 1).ToHexString());

    [Theory]
    [InlineData(0, 1, 0, 0)]
    [InlineData(1f / 3, 0, 1, 0)]
    [InlineData(7f / 12, 0, 0.5f, 1)]
    [InlineData(11f / 12, 1, 0, 0.5f)]
    public void Hues_go_both_ways(float hue, float r, float g, float b)
    {
        var colour = Colour.FromHSV(hue, 1, 1, 1);
        Assert.All([colour.R - r, colour.G - g, colour.B - b, new Colour(r, g, b, 1).Hue - hue], gap => Near.Equal(0, gap));
    }

    [Fact]
    public void A_grey_has_no_hue_but_can_be_brightened()
    {
        Assert.Equal(float.NaN, Colour.Grey.Hue);
        Assert.Equal(Colour.White, Colour.Grey with { A = 0.5f, Brighness = 1 });
    }
}
