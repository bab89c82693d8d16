/*
 * Drives a swipe list on a simulated stage by calls, pointer events and buttons, and compares the
 * items seen once it has come to rest. The constructor builds the canvas and the list; a test then
 * calls Fill, moves the list, and lets Rest run the frames in which the movement ends. Items are
 * named by their index, so Seen gives the visible ones as a line of numbers. Order matters: items
 * must have been through some frames before the list is moved, and Seen is read after Rest.
 */
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Marvet.Core.Ui;

namespace Halvorn.Tests.Publisher.Utility;

public sealed class SwipeListTests
{
    private readonly Stage stage = new();
    private readonly CanvasRoot canvas;
    private readonly EndlessSwipeList list;

    public SwipeListTests()
    {
        canvas = stage.World.Create("canvas").Add<CanvasRoot>();
        list = canvas.Object.Create("list").Add(new EndlessSwipeList { Cellsize = new(100), AutoSize = true, SnapMode = SnapMode.Item });
    }

    /// <summary>What is seen, from left to right.</summary>
    private string Seen => string.Join(' ', list.Children.Where(item => MathF.Abs(item.Position.X) < list.Width / 2)
        .OrderBy(item => item.Position.X).Select(item => item.Object.Name));

    /// <summary>
    /// Five cells fit, so 12 items make three pages. Page 7 stops at the last one, which holds just
    /// 10 and 11. In an endless list page 3 wraps to page 0. With item snapping the end keeps the
    /// view full, so it stops at 7 to 11. Three items make a single page, which cannot change.
    /// </summary>
    [Theory]
    [InlineData(12, SnapMode.Page, false, 7, "10 11")]
    [InlineData(12, SnapMode.Page, true, 3, "0 1 2 3 4")]
    [InlineData(12, SnapMode.Item, false, 2, "7 8 9 10 11")]
    [InlineData(3, SnapMode.Item, true, 1, "0 1 2")]
    public void A_page_is_reached_within_the_ends_or_around_them(int count, SnapMode snap, bool endless, int page, string seen)
    {
        (list.SnapMode, list.Endless) = (snap, endless);
        Fill(count);
        var pages = new List<int>();
        // Subscribed after Fill, so that page changes from filling are not counted.
        list.EventPageChanged += () => pages.Add(list.Page);
        list.GotoPage(page);
        Rest();
        Assert.Equal(seen, Seen);
        Assert.Equal(count > 5, pages.Count > 0);
        // Rounds up in whole numbers: (12 + 4) / 5 = 3 and (3 + 4) / 5 = 1.
        Assert.Equal((count + 4) / 5, list.PageCount);
    }

    [Fact]
    public void It_follows_the_finger_glides_on_and_rests_at_an_item()
    {
        Fill(20);
        Swipe(from: 800, to: 640);
        // Read before Rest, while the list still glides; the item at rest must lie beyond the one
        // at release.
        var (thrown, item) = (list.IsScrolling, list.Item);
        Rest();
        Assert.True(thrown);
        Assert.InRange(list.Item, item + 1, 6);
        Assert.StartsWith($"{list.Item} {list.Item + 1} ", Seen);
        Assert.Equal(5, Seen.Split(' ').Length);
        // Children holds the five shown items, while all 20 remain children of the scene object.
        Assert.Equal(5, list.Children.Count);
    }

    [Theory]
    [InlineData(0.25f, 5, true)]
    [InlineData(11, 5, false)]
    public void Beyond_its_ends_it_gives_way_a_little_and_comes_back(float edgeDamping, int count, bool gives)
    {
        list.EdgeDamping = edgeDamping;
        Fill(count);
        stage.Point(PointerPhase.Down, 500, 360);
        // Drags 700 to the right, away from the first item. That item rests at -200 and may move
        // at most 250 of it; with the high damping it must stay within 1 of its place.
        for (var x = 500; x <= 1200; x += 50)
        {
            stage.Point(PointerPhase.Move, x, 360);
            stage.Frame();
        }
        var first = list.Children[0].Position.X;
        Assert.Equal(gives, first > -200 + 1);
        Assert.InRange(first, -200, 50);
        stage.Point(PointerPhase.Up, 1200, 360);
        Rest();
        Assert.Equal("0 1 2 3 4", Seen);
    }

    [Fact]
    public void The_last_item_is_reached_whether_the_cells_fill_the_list_or_not()
    {
        list.AutoSize = false;
        // 300 holds exactly three cells, 350 leaves half a cell over; item 6 must be the rightmost
        // one seen in both.
        foreach (var width in (float[])[300, 350])
        {
            list.Size = new(width, 100);
            Fill(7);
            list.GotoItem(6);
            Rest();
            Assert.EndsWith("6", Seen);
        }
    }

    [Fact]
    public void Buttons_and_dots_lead_through_the_pages()
    {
        Fill(12);
        list.SnapMode = SnapMode.Page;
        var (left, right, dots) = (Add(new Button()), Add(new Button()), Add(new PagerDots()));
        canvas.Object.Add(new SwipeListController { SwipeList = list, BtnPageLeft = left, BtnPageRight = right, PageMarkers = dots });
        Rest();
        Assert.Equal((false, true, 3, 0), (left.Object.Active, right.Object.Active, dots.Count, dots.Page));
        right.Click();
        Rest();
        // The first click's movement is over by now, so this one starts from page 1 and leads to
        // page 2, the last.
        right.Click();
        Rest();
        Assert.Equal((true, false, 2), (left.Object.Active, right.Object.Active, dots.Page));
        list.Object.Children[0].Destroy();
        // The count is compared after two frames, which give the list time to notice the destroyed
        // item.
        stage.Frames(2);
        Assert.Equal(11, list.ItemCount);

        T Add<T>(T element) where T : Element => canvas.Object.Create("control").Add(element);
    }

    [Fact]
    public void A_controller_changes_over_to_another_list()
    {
        Fill(3);
        var other = canvas.Object.Create("other").Add(new EndlessSwipeList { Cellsize = new(100), AutoSize = true });
        other.Content = other.Object.Create("content").Add(new Element());
        for (var i = 0; i < 15; i++) other.Content.Object.Create($"{i}").Add(new Element { Size = new(100) });
        var container = canvas.Object.Create("container");
        var controller = canvas.Object.Add(
            new SwipeListController { SwipeList = list, BtnPageRightContainer = container, RemoveInactiveButtonContainers = true });
        stage.Frames(2);
        Assert.False(container.Active);

        controller.ChangeList(other);
        controller.OnMovePageLast();
        // Rest would check the first list, so the frames for the other one are run here. Its 15
        // items make pages 0 to 2.
        for (var i = 0; i < 300; i++) stage.Frame(1 / 32.0);
        Assert.Equal((true, 2, 0), (container.Active, other.Page, list.Page));
    }

    private void Fill(int count)
    {
        // Copied first, because destroying a child may change the collection being walked.
        foreach (var old in list.Object.Children.ToArray()) old.Destroy();
        for (var i = 0; i < count; i++) list.Object.Create($"{i}").Add(new Element { Size = new(100) });
        stage.Frames(2);
    }

    /// <summary>
    /// Four equal steps of 1/32 second each. From 800 to 640 that is 40 a frame, or 1280 a second.
    /// No frame passes between the last move and the release, so the finger is still in motion when
    /// it lifts.
    /// </summary>
    private void Swipe(float from, float to)
    {
        stage.Point(PointerPhase.Down, from, 360);
        for (var i = 1; i <= 4; i++)
        {
            stage.Point(PointerPhase.Move, from + (to - from) * i / 4, 360);
            stage.Frame(1 / 32.0);
        }
        stage.Point(PointerPhase.Up, to, 360);
    }

    /// <summary>
    /// 300 frames of 1/32 second are a little over nine seconds, ample for a glide and the snapping
    /// after it.
    /// </summary>
    private void Rest()
    {
        for (var i = 0; i < 300; i++) stage.Frame(1 / 32.0);
        Assert.False(list.IsScrolling);
    }
}
