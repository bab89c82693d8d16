/*
 * Places elements on a screen with a reference size of 1280 by 720 and compares where they lie
 * after layout. A test builds a small tree, runs Frame or LayoutNow and only then reads sizes and
 * corners, as these are results of the layout. Coordinates count from the bottom left corner
 * upward. Box.Lies gives left, bottom, width and height in the units of the parent, ToPixels a
 * point on the whole screen.
 */
using System.Numerics;
using Halvorn.Engine.Canvas;

namespace Halvorn.Tests.Engine.Canvas;

public sealed class LayoutTests : IDisposable
{
    private readonly Screen screen = new();

    public void Dispose() => screen.Dispose();

    [Theory]
    [InlineData(1280, 720, 1, 1280, 720)]
    [InlineData(1024, 600, 0.8f, 1280, 750)]
    [InlineData(3840, 2160, 3, 1280, 720)]
    [InlineData(2400, 1080, 1.5f, 1600, 720)]
    public void The_reference_size_fits_into_every_window(int width, int height, float scale, float across, float down)
    {
        // The smaller ratio sets the scale, and the other side gets more room: 1024 / 1280 = 0.8
        // is less than 600 / 720, so the height is 600 / 0.8 = 750.
        using var window = new Screen(width, height);
        window.Frame();
        Assert.Equal((scale, across, down), (window.Root.Scale, window.Root.Width, window.Root.Height));
    }

    [Fact]
    public void Anchors_tie_an_element_to_its_parent_and_count_upward()
    {
        var box = screen.Root.Object.Create("box").Add(new Box());
        box.Anchor = Spot.TopRight;
        (box.Size, box.Position) = (new(100, 50), new(-10, -20));
        screen.Frame();
        // The top right corner lies at 1280 - 10 and 720 - 20; taking off the size gives 1170 and
        // 650.
        Assert.Equal("1170 650 100 50", box.Lies);
        Assert.Equal(new Vector2(1170, 650), box.ToPixels(default));

        // The order is left, top, right, bottom: the width is 1280 - 10 - 30, the height 720 - 20
        // - 40.
        box.Edges = new Padding(10, 20, 30, 40);
        screen.Frame();
        Assert.Equal("10 40 1240 660", box.Lies);

        box.Anchor = Spot.Centre;
        (box.Size, box.Position) = (new(200, 100), default);
        box.Transform.LocalScale = new(0.5f, 0.5f, 1);
        screen.Frame();
        Assert.Equal(new Vector2(590, 335), box.ToPixels(default));
        // At half scale the box spans 590 to 690. The point at 580 would only be inside at full
        // size.
        Assert.False(box.Holds(new(580, 360)));
    }

    /// <summary>Members: width, height, least width and growth of each.</summary>
    [Theory]
    [InlineData("row", "100 20 100 0, 50 40 50 0", "0 0 100 100, 110 0 50 100")]
    [InlineData("row", "100 20 100 0, 50 40 50 1", "0 0 100 100, 110 0 290 100")]
    [InlineData("row", "300 20 100 0, 200 40 200 0", "0 0 190 100, 200 0 200 100")]
    [InlineData("column", "100 20 100 0, 50 40 50 0", "0 80 400 20, 0 30 400 40")]
    [InlineData("column", "100 20 100 1, 50 40 50 0", "0 50 400 50, 0 0 400 40")]
    [InlineData("stack", "100 20 100 0, 50 40 50 0", "0 0 400 100, 0 0 400 100")]
    [InlineData("grid", "120 20 0 0, 100 40 0 0, 60 30 0 0, 60 30 0 0", "0 55 127 45, 137 55 126 45, 273 55 127 45, 0 0 127 45")]
    public void Groups_deal_out_their_room(string kind, string members, string places)
    {
        // In the third row case the wishes and the gap exceed 400 by 110, and only the first box
        // may shrink, to 190. In the grid a column is (400 - 20) / 3 = 126.67 wide; the edges are
        // rounded, not the widths, which gives 127, 126, 127.
        Group group = kind switch { "row" => new Row(), "column" => new Column(), "grid" => new Grid(), _ => new Stack() };
        group.Anchor = Spot.BottomLeft;
        (group.Size, group.Gap) = (new(400, 100), 10);
        screen.Root.Object.Create(kind).Add(group);
        var boxes = members.Split(", ").Select(text => text.Split(' ').Select(float.Parse).ToArray())
            .Select(wish => group.Object.Create("box").Add(new Box(wish[0], wish[1], wish[2]) { Grow = wish[3] })).ToArray();
        screen.Frame();
        Assert.Equal(places, string.Join(", ", boxes.Select(box => box.Lies)));
    }

    [Fact]
    public void What_stands_in_the_middle_of_a_row_keeps_its_whole_width()
    {
        // Centred, the box would lie from 5.5 to 18.5. If each edge were rounded to the even
        // neighbour, 6 and 18, only 12 would be left.
        var row = screen.Root.Object.Create("row").Add(new Row { Size = new(24, 20), Content = Spot.Centre });
        var box = row.Object.Create("box").Add(new Box(13, 20));
        screen.Frame();
        Assert.Equal(13, box.Width);
    }

    [Fact]
    public void A_change_below_reaches_the_top_and_what_is_hidden_takes_no_room()
    {
        var column = screen.Root.Object.Create("column").Add(new Column { Gap = 10, Padding = new(5) });
        column.Anchor = Spot.TopLeft;
        var row = column.Object.Create("row").Add(new Row { Gap = 4 });
        Box[] boxes = [.. Enumerable.Range(0, 3).Select(_ => row.Object.Create("box").Add(new Box(30, 20)))];
        var last = column.Object.Create("last").Add(new Box(10, 10) { Align = Spot.Right });
        screen.Frame();
        // The row takes 3 * 30 + 2 * 4 = 98, and the padding adds 10. The height is 20 + 10 + 10
        // and the padding.
        Assert.Equal((108f, 50f), (column.Width, column.Height));
        Assert.Equal("93 5 10 10", last.Lies);

        boxes[0].Object.ActiveSelf = false;
        boxes[1].MinSize = new(0, 60);
        column.LayoutNow();
        // Without the first box its gap goes too: 2 * 30 + 4 + 10 = 74. The new least height gives
        // 60 + 10 + 10 + 10 = 90.
        Assert.Equal((74f, 90f), (column.Width, column.Height));
    }

    [Fact]
    public void An_object_that_only_holds_others_fills_its_surroundings()
    {
        var holder = screen.Root.Object.Create("outer").Create("inner");
        var box = holder.Create("box").Add(new Box { Anchor = Spot.TopRight, Size = new(100, 50) });
        screen.Frame();
        Assert.Equal(new Vector2(1180, 670), box.ToPixels(default));
        // Neither object was given an element, yet both stand in the tree of elements.
        Assert.Equal("inner", screen.Root.Children[0].Children[0].Object.Name);
    }

    [Fact]
    public void A_short_last_line_of_a_grid_is_aligned_by_itself()
    {
        var grid = screen.Root.Object.Create("grid").Add(new Grid { Cell = new(100, 50), Columns = 3, Content = Spot.Top });
        grid.Anchor = Spot.BottomLeft;
        grid.Size = new(300, 200);
        for (var i = 0; i < 7; i++) grid.Object.Create("box").Add(new Box());
        screen.Frame();
        // The seventh box is alone in the third line: (300 - 100) / 2 = 100 across, 200 - 3 * 50 =
        // 50 up.
        Assert.Equal("100 50 100 50", ((Box)grid.Children[6]).Lies);
    }

    [Fact]
    public void A_ring_begins_at_the_top_and_goes_clockwise()
    {
        var ring = screen.Root.Object.Create("ring").Add(new Ring { Radius = 100 });
        ring.Anchor = Spot.BottomLeft;
        for (var i = 0; i < 4; i++) ring.Object.Create("box").Add(new Box(40, 40));
        screen.Frame();
        // The ring is 2 * 100 + 40 = 240 wide with its middle at 120, so the first box has its
        // middle at 120, 220.
        Assert.Equal(["100 200 40 40", "200 100 40 40", "100 0 40 40", "0 100 40 40"], ring.Children.Select(child => ((Box)child).Lies));
    }
}
