/*
 * Loads sprite sheets from bytes built by hand, and checks both the converted entries and that a
 * failed load changes nothing.
 */
using System.Text;
using Halvorn.Core.Resources;

namespace Halvorn.Tests.Core.Resources;

public sealed class SpriteSheetTests
{
    private readonly SpriteSheet sheet = new();

    [Fact]
    public void Sprites_are_measured_from_the_lower_left()
    {
        // After width, height and count come the rectangles of all sprites, then their borders,
        // then names that each end in a zero byte. The lower edge is height minus y minus sprite
        // height: 256 - 0 - 32 = 224 and 256 - 200 - 8 = 48. The borders 1, 2, 3, 4 are stored as
        // 1, 3, 2, 4.
        var numbers = Integers(512, 256, 2, 10, 0, 64, 32, 0, 200, 8, 8, 1, 2, 3, 4, 0, 0, 0, 0);
        sheet.Load([.. numbers, .. Encoding.UTF8.GetBytes("löwe 🦁\0\0")]);
        Assert.Equal((512, 256), (sheet.Width, sheet.Height));
        Assert.Equal([new("löwe 🦁", 10, 224, 64, 32, 1, 3, 2, 4), new("", 0, 48, 8, 8, 0, 0, 0, 0)], sheet.Entries);

        sheet.Load(Integers(7, 8, 0));
        Assert.Empty(sheet.Entries);
    }

    [Fact]
    public void Broken_data_leaves_the_sheet_as_it_was()
    {
        Assert.Equal("Metadata missing or currupt!", Assert.Throws<TXAParseExeption>(() => sheet.Load(Integers(1, 2))).Message);
        Assert.Throws<EndOfStreamException>(() => sheet.Load(Integers(1, 2, int.MaxValue)));
        // One complete sprite whose name lacks the closing zero.
        Assert.Throws<EndOfStreamException>(() => sheet.Load([.. Integers(1, 2, 1, 0, 0, 0, 0, 0, 0, 0, 0), .. "no end"u8]));
        Assert.Equal(0, sheet.Width);
    }

    private static byte[] Integers(params int[] values) => [.. values.SelectMany(BitConverter.GetBytes)];
}
