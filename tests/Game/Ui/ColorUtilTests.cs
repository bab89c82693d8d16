/*
 * Turns colours into hue, saturation and value and back again, and expects exactly the same
 * colour.
 */
using Halvorn.Fennic.Ui.Kit;
using SkiaSharp;

namespace Halvorn.Tests.Game.Ui;

public sealed class ColorUtilTests
{
    /// <summary>
    /// Grey has no hue and gets -1. The other colours lie in the six different sixths of the
    /// circle.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 0.5f, 0.5f, -1)]
    [InlineData(1, 0.5f, 0, 30)]
    [InlineData(0.25f, 0.5f, 0, 90)]
    [InlineData(0, 1, 0.5f, 150)]
    [InlineData(0, 0.5f, 1, 210)]
    [InlineData(0.5f, 0, 1, 270)]
    [InlineData(1, 0, 0.5f, 330)]
    public void A_colour_comes_back_from_its_hue(float red, float green, float blue, float hue)
    {
        ColorUtil.ColorToHSV(new(red, green, blue), out var h, out var s, out var v);
        Assert.Equal((hue, new SKColorF(red, green, blue)), (h, ColorUtil.ColorFromHSV(h, s, v)));
    }
}
