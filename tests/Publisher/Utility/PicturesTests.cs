/*
 * Checks on small made-up pictures how one texture is laid over another, how a texture is shrunk
 * and how a colour is read from part of a sheet. Pixels holds four bytes for a pixel, red first
 * and opacity last, row after row. Filled writes just those two bytes, and Row reads the red ones
 * back for comparison.
 */
using System.Numerics;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Rendering;
using Marvet.Utility;
using SkiaSharp;
using TextureActions;

namespace Halvorn.Tests.Publisher.Utility;

public sealed class PicturesTests
{
    /// <summary>
    /// Merging weighs by the overlay's opacity, 64 of 255: red becomes 100 × 64/255 + 200 × 191/255
    /// = 175, and opacity 64 × 64/255 + 255 × 191/255 = 207.
    /// </summary>
    [Theory]
    [InlineData(false, 100, 64)]
    [InlineData(true, 175, 207)]
    public void An_overlay_replaces_or_tints_what_is_below(bool merge, byte red, byte opacity)
    {
        var (background, overlay) = (Filled(4, 3, 200, 255), Filled(2, 1, 100, 64));
        // The 1.9 is cut to column 1, not rounded to 2.
        Assert.Same(background, TextureCombine.Combine(background, overlay, new Vector2(1.9f, 2), merge));
        Assert.Equal([200, red, red, 200], Row(background, 2));
        Assert.Equal(opacity, background.Pixels[(2 * 4 + 1) * 4 + 3]);
        Assert.Equal([200, 200, 200, 200], Row(background, 1));
        Assert.Equal([100, 100], Row(overlay, 0));
        // Two columns starting at column 3 would run past the width of 4.
        Assert.Throws<ArgumentOutOfRangeException>(() => TextureCombine.Combine(background, overlay, new Vector2(3, 0), merge));
    }

    [Fact]
    public void A_smaller_copy_takes_single_pixels_or_mixes_them()
    {
        var source = new Texture(4, 4);
        for (var i = 0; i < 16; i++) source.Pixels[i * 4] = (byte)(i * 10);
        var points = TextureScale.ScalePoint(source, 2, 2);
        Assert.Equal([0, 20, 80, 100], [.. Row(points, 0), .. Row(points, 1)]);
        // Samples lie (4 - 1) / 2 = 1.5 pixels apart, so the last one is 10 × (1.5 × 4 + 1.5) =
        // 75.
        var mixed = TextureScale.ScaleBilinear(source, 2, 2);
        Assert.Equal([0, 15, 60, 75], [.. Row(mixed, 0), .. Row(mixed, 1)]);
        Assert.Throws<ArgumentOutOfRangeException>(() => TextureScale.ScalePoint(source, 0, 2));
    }

    [Fact]
    public void Colours_are_picked_from_the_middle_of_a_part()
    {
        using var sheet = new SKBitmap(8, 8);
        sheet.Erase(SKColors.White);
        sheet.SetPixel(5, 2, SKColors.Red);
        sheet.SetPixel(6, 1, SKColors.Blue);
        var sprite = new Sprite("part", SKImage.FromBitmap(sheet), SKRect.Create(4, 0, 3, 5));
        // The middle of the 3 by 5 part is column 4 + 1, row 2; a positive y then leads up to row
        // 1.
        Assert.Equal(SKColors.Red, SpriteColorPicker.PickSpriteColor(sprite, Vector2.Zero));
        Assert.Equal(SKColors.Blue, SpriteColorPicker.PickSpriteColor(sprite, new Vector2(1, 1)));
    }

    private static Texture Filled(int width, int height, byte red, byte opacity)
    {
        var texture = new Texture(width, height);
        for (var i = 0; i < texture.Pixels.Length; i += 4) (texture.Pixels[i], texture.Pixels[i + 3]) = (red, opacity);
        return texture;
    }

    private static IEnumerable<byte> Row(Texture texture, int y) =>
        [.. Enumerable.Range(0, texture.Width).Select(x => texture.Pixels[(y * texture.Width + x) * 4])];
}
