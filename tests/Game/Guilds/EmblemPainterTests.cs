using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Social.Guilds.Emblems;
using SkiaSharp;

namespace Halvorn.Tests.Game.Guilds;

/// <summary>How four masks with two colours each become one picture.</summary>
public sealed class EmblemPainterTests
{
    private const int Size = 512;
    private readonly Routines routines = new(new Clock(new DrivenTime(DateTimeOffset.UnixEpoch)));
    private readonly EmblemPainter painter;

    public EmblemPainterTests() => painter = new(routines);

    [Theory]
    [InlineData(0, 255, "#FF102030")]
    [InlineData(255, 255, "#FF506070")]
    [InlineData(51, 255, "#FF1D2D3D")]
    [InlineData(0, 0, "#00000000")]
    // Half of it covers what lies below, which is nothing.
    [InlineData(0, 128, "#40081018")]
    public void Masks_choose_between_the_colours_and_cover(int red, int alpha, string expected)
    {
        Mask("mask", 256, new SKColor((byte)red, 200, 100, (byte)alpha));
        var picture = Paint(Emblem("mask", "#102030", "#506070"))!;
        Assert.Equal(SKColor.Parse(expected), At(picture, Size / 2, Size / 2));
        // It lies in the middle, and what is around it is clear.
        Assert.Equal((SKColor.Parse(expected), SKColor.Empty), (At(picture, 128, 383), At(picture, 127, 383)));
    }

    [Fact]
    public void Later_parts_lie_on_top_and_one_that_does_not_exist_is_left_out()
    {
        Mask("base", Size, SKColors.Black);
        Mask("sign", Size, SKColors.Black);
        var emblem = Emblem("base", "#102030", "#FFFFFF");
        emblem.EmblemIcon = new() { EmblemId = "sign", PrimaryColour = new() { HexString = "no colour" } };
        emblem.EmblemOverlay = new() { EmblemId = "nowhere", PrimaryColour = new() { HexString = "#FF0000" } };
        Assert.Equal(SKColors.White, At(Paint(emblem)!, 9, 9));
        Assert.False(painter.IsOutdated);

        Mask("nowhere", Size, SKColors.Black);
        Assert.True(painter.IsOutdated);
        Assert.Equal(SKColors.Red, At(Paint(emblem)!, 9, 9));
    }

    [Fact]
    public void Whoever_waits_gets_the_emblem_that_was_asked_for_last()
    {
        Mask("base", Size, SKColors.Black);
        var (first, second) = (Emblem("base", "#102030", "#000000"), Emblem("base", "#506070", "#000000"));
        List<Texture> got = [];
        painter.Paint(first, got.Add);
        Run(3);
        painter.Paint(second, got.Add);
        Assert.Empty(got);
        Run(20);
        Assert.Equal([SKColor.Parse("#506070"), SKColor.Parse("#506070")], got.Select(static picture => At(picture, 0, 0)));

        // It is there at once as long as nobody wants another one.
        painter.Paint(second, got.Add);
        Assert.Equal(3, got.Count);
        painter.Paint(first, got.Add);
        Run(20);
        Assert.Equal((4, SKColor.Parse("#102030")), (got.Count, At(got[3], 0, 0)));
    }

    private static void Mask(string name, int size, SKColor colour)
    {
        using var surface = SKSurface.Create(new SKImageInfo(size, size));
        surface.Canvas.Clear(colour);
        IconBook.Add(new Sprite(name, surface.Snapshot()));
    }

    /// <summary>Only its base can be seen.</summary>
    private static VOEmblemInfo Emblem(string id, string primary, string secondary) => new()
    {
        EmblemBase = new() { EmblemId = id, PrimaryColour = new() { HexString = primary }, SecondaryColour = new() { HexString = secondary } },
    };

    private static SKColor At(Texture picture, int x, int y)
    {
        var pixel = picture.Pixels.Slice((y * Size + x) * 4, 4);
        return new(pixel[0], pixel[1], pixel[2], pixel[3]);
    }

    private Texture? Paint(VOEmblemInfo emblem)
    {
        Texture? painted = null;
        painter.Paint(emblem, picture => painted = picture);
        Run(20);
        return painted;
    }

    private void Run(int frames)
    {
        for (var frame = 0; frame < frames; frame++) routines.Resume();
    }
}
