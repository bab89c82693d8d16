/*
 * Draws overlapping boxes on a small screen and checks the pixels, the number of paintings and the
 * memory used. The constructor builds six windows with boxes in them and shows one frame, so a
 * test starts from a picture that is already painted. Changes take effect with the next call of
 * Frame, and only then are pixels or counts compared. The list of boxes is in order of creation,
 * and tests pick boxes from it by number.
 */
using System.Numerics;
using Halvorn.Engine.Canvas;
using SkiaSharp;

namespace Halvorn.Tests.Engine.Canvas;

public sealed class DrawingTests : IDisposable
{
    private readonly Screen screen = new(640, 360);
    /// <summary>
    /// Each window takes six places: itself, three boxes, the inner box of the third, the fourth
    /// box. So 3 is the third box of the first window, 4 lies in it and 5 is the fourth.
    /// </summary>
    private readonly List<Box> boxes = [];

    public DrawingTests()
    {
        for (var i = 0; i < 6; i++)
        {
            var window = Add(screen.Root, new(200 * i, 40 * i), new(300, 200));
            // The first four windows show all four pairings of Moves and Clips.
            window.Moves = i % 2 == 0;
            window.Clips = i % 3 == 0;
            for (var j = 0; j < 4; j++)
            {
                var box = Add(window, new(70 * j, 50 * j), new(90, 60));
                (box.Colour, box.Moves) = (new((byte)(60 * j), 200, 0, 200), j == 2);
                if (box.Moves) Add(box, new(10, 10), new(40, 60)).Colour = new(200, 0, 90, 120);
            }
        }
        screen.Frame();
    }

    public void Dispose() => screen.Dispose();

    [Fact]
    public void What_is_kept_shows_the_same_as_what_is_drawn_anew()
    {
        var chance = new Random(7);
        for (var i = 0; i < 200; i++)
        {
            // Next(3) gives 0 to 2 and the loop includes 0, so one to three changes are made.
            for (var changes = chance.Next(3); changes >= 0; changes--) Change(boxes[chance.Next(boxes.Count)], chance);
            screen.Frame();
            if (i % 10 != 0) continue;

            screen.Frame();
            var kept = screen.Pixels();
            // A frame without the root and a redraw of each box make the second picture anew, to
            // be held against the kept one.
            screen.Root.Object.ActiveSelf = false;
            screen.Frame();
            screen.Root.Object.ActiveSelf = true;
            boxes.ForEach(static box => box.RedrawItself());
            screen.Frame();
            screen.Frame();
            var differing = kept.Zip(screen.Pixels()).Count(pair => Differ(pair.First, pair.Second));
            Assert.True(differing == 0, $"{differing} pixels differ after change {i}");
        }
    }

    [Fact]
    public void Only_what_changed_is_painted_and_still_frames_cost_no_memory()
    {
        var painted = boxes.Select(box => box.Painted).ToArray();
        boxes[3].Colour = SKColors.Blue;
        boxes[5].Transform.LocalPosition = new(3, 4, 0);
        screen.Frame();
        // Only the new colour costs a painting. The box that moved and the one lying on the
        // recoloured box keep their counts.
        painted[3]++;
        Assert.Equal(painted, boxes.Select(box => box.Painted));

        // Pins go out of sight and come back.
        foreach (var shown in new[] { false, true })
        {
            boxes[5].Object.ActiveSelf = shown;
            screen.Frame();
        }
        Assert.Equal(painted, boxes.Select(box => box.Painted));

        // Some frames go by first, so that work left over from the changes isn't counted.
        for (var i = 0; i < 10; i++) screen.Frame();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++) screen.Frame();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Fact]
    public void Who_looks_like_others_can_change_and_go_alone()
    {
        // Add creates boxes, so a query without ToArray would create new ones each time it is
        // read.
        var pins = Enumerable.Range(0, 3).Select(i => Add(screen.Root, new(20 + 100 * i, 600), new(40, 40))).ToArray();
        foreach (var pin in pins) (pin.Moves, Add(pin, new(10, 10), new(20, 20)).Colour) = (true, SKColors.Lime);
        Assert.Equal([SKColors.Lime, SKColors.Lime, SKColors.Lime], Middles());

        ((Box)pins[0].Children[0]).Colour = SKColors.Blue;
        pins[1].Object.Destroy();
        Assert.Equal([SKColors.Blue, SKColors.Black, SKColors.Lime], Middles());

        ((Box)pins[0].Children[0]).Colour = SKColors.Lime;
        Assert.Equal([SKColors.Lime, SKColors.Black, SKColors.Lime], Middles());

        SKColor[] Middles()
        {
            screen.Frame();
            screen.Frame();
            var pixels = screen.Pixels();
            // The middle of pin i is at 40 + 100 * i across and 620 up. With two units to a pixel
            // that is column 20 + 50 * i, and row (720 - 620) / 2 = 50 from the top.
            return [.. Enumerable.Range(0, 3).Select(i => pixels[20 + 50 * i + 50 * 640])];
        }
    }

    [Theory]
    [InlineData(-30, 0)]
    [InlineData(0, -30)]
    public void Who_lies_on_his_neighbour_covers_all_of_him(float gap, float moved)
    {
        var window = Add(screen.Root, new(20, 20), new(200, 100));
        var row = window.Object.Create("row").Add(new Row { Gap = gap });
        var (below, above) = (row.Object.Create("below").Add(new Box(100)), row.Object.Create("above").Add(new Box(100) { Colour = SKColors.Blue }));
        below.Object.Create("caption").Add(new Box { Colour = SKColors.Lime });
        (window.Moves, above.Transform.LocalPosition) = (true, new(moved, 0, 0));
        screen.Frame();
        screen.Frame();

        // Two units are one pixel.
        var line = screen.Pixels().AsSpan(330 * 640 + 10, 85).ToArray();
        // Either way the upper box begins 70 units along, after 35 pixels. The caption reaches to
        // pixel 50 and would show there if it were drawn over the neighbour.
        Assert.Equal([.. Enumerable.Repeat(SKColors.Lime, 35), .. Enumerable.Repeat(SKColors.Blue, 50)], line);
    }

    private static void Change(Box box, Random chance)
    {
        switch (chance.Next(7))
        {
            case 0: box.Colour = new((byte)chance.Next(256), (byte)chance.Next(256), 0); break;
            case 1: box.Position += new Vector2(chance.Next(-40, 40), chance.Next(-40, 40)); break;
            case 2: box.Size = new(chance.Next(20, 300), chance.Next(20, 200)); break;
            // Gives 0, 0.5 or 1, so a box can also be there and be invisible.
            case 3: box.Alpha = chance.Next(3) / 2f; break;
            case 4: box.Object.ActiveSelf = !box.Object.ActiveSelf; break;
            case 5: box.Object.Index = chance.Next(6); break;
            case 6: box.Transform.LocalScale = new(chance.Next(1, 4) / 2f, chance.Next(1, 4) / 2f, 1); break;
        }
    }

    /// <summary>
    /// 200 and 203 pass as the same, 200 and 204 don't. Alpha isn't compared.
    /// </summary>
    private static bool Differ(SKColor one, SKColor other) =>
        Math.Abs(one.Red - other.Red) > 3 || Math.Abs(one.Green - other.Green) > 3 || Math.Abs(one.Blue - other.Blue) > 3;

    private Box Add(Element above, Vector2 position, Vector2 size)
    {
        var box = above.Object.Create("box").Add(new Box { Free = true, Size = size });
        box.Anchor = Spot.BottomLeft;
        box.Position = position;
        boxes.Add(box);
        return box;
    }
}
