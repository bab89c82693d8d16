/*
 * Tests dragging items onto drop targets, both free items and items inside a scrolling list. The
 * constructor sets up two baskets, and items, list and baskets write what happens to them into one
 * shared list of calls, so the tests can check the order across objects. Drag plays the pointer's
 * path a frame at a time and leaves the pointer down; a test ends the gesture itself with an Up.
 */
using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Marvet.Core.Ui;

namespace Halvorn.Tests.Publisher.Utility;

public sealed class DragDropTests
{
    private readonly Stage stage = new();
    private readonly CanvasRoot canvas;
    private readonly List<string> calls = [];

    public DragDropTests()
    {
        canvas = stage.World.Create("canvas").Add<CanvasRoot>();
        foreach (var (name, x) in new[] { ("left", 0), ("right", 300) })
        {
            var basket = canvas.Object.Create(name).Add(new Panel { Position = new(x, 200), Size = new(200) });
            basket.Object.Add(new Basket(calls));
        }
    }

    /// <summary>
    /// The likeness that follows the pointer exists during a drag, so null means that nothing is
    /// being dragged.
    /// </summary>
    private DragDropHandle? Handle => canvas.Object.FindBelow<DragDropHandle>();

    [Fact]
    public void A_likeness_is_dragged_over_targets_and_dropped_on_one()
    {
        var item = Item(new Panel { Position = new(0, -100), Size = new(80) }).Object.Add(new Resting(calls) { DragDropRoot = canvas });
        Drag((640, 260), (640, 280), (640, 300));
        // Canvas places count from the middle, which is pixel (640, 360) here: a pointer at (640,
        // 300) gives (0, -60).
        Assert.Equal(new Vector2(0, -60), Handle!.Position);
        // No new press, so the same drag goes on. (660, 560) is still over the left basket and
        // must not enter it twice.
        Drag(null, (640, 560), (660, 560), (940, 560));
        Assert.Equal(["enter left", "exit left", "enter right"], calls);
        // Resting the pointer for a few frames reports the place once, without ending the drag.
        // Release then leaves the basket before dropping on it.
        for (var i = 0; i < 5; i++) stage.Frame();
        Assert.Equal("rest at <300, 200>", calls[^1]);
        stage.Point(PointerPhase.Up, 940, 560);
        Assert.Equal(["exit right", "drop right"], calls[^2..]);
        Assert.Null(Handle);

        item.AllowHorizontalDrag = false;
        Drag((640, 260), (700, 260), (900, 260));
        Assert.Null(Handle);
        stage.Point(PointerPhase.Up, 900, 260);
        // Still the six calls from before: a sideways drag that isn't allowed starts nothing.
        Assert.Equal(6, calls.Count);
    }

    [Fact]
    public void An_item_of_a_list_scrolls_it_until_it_leaves_it()
    {
        var (list, item) = List();
        // Sideways movement belongs to the list, so it scrolls and no likeness appears.
        Drag((440, 360), (400, 360), (340, 360));
        Assert.True(list.IsScrolling);
        Assert.Null(Handle);
        stage.Point(PointerPhase.Up, 340, 360);
        // The list gets time to come to rest; the item's pixels are asked for afterwards, as
        // scrolling has moved it.
        stage.Frames(80);

        var place = item.ToPixels(new(50));
        // Movement across the list, 60 against a threshold of 20, takes the item out of it.
        Drag((place.X, place.Y), (place.X, place.Y + 60), (640, 500), (640, 560));
        Assert.NotNull(Handle);
        stage.Point(PointerPhase.Up, 640, 560);
        Assert.Equal(["enter left", "exit left", "dropped", "drop left"], calls);
    }

    [Fact]
    public void An_item_that_is_held_still_comes_off_and_one_that_is_tapped_is_clicked()
    {
        var (_, item) = List();
        item.Object.Find<ScrollableDragDropItem>()!.AutoDragTimer = 0.5f;
        // Two pixels stay below the threshold, so a quick release is a tap. The same press held
        // longer than AutoDragTimer becomes a drag, and its release must not count as a click.
        Drag((440, 360), (442, 360));
        stage.Point(PointerPhase.Up, 442, 360);
        Assert.Equal(["clicked"], calls);

        Drag((440, 360), (442, 360));
        stage.Frames(2);
        Assert.Null(Handle);
        stage.Frames(3);
        Assert.NotNull(Handle);
        stage.Point(PointerPhase.Up, 442, 360);
        stage.Frame();
        Assert.Null(Handle);
        Assert.Equal(["clicked"], calls);
    }

    private Element Item(Element element) => canvas.Object.Create("item").Add(element);

    private (EndlessSwipeList, Element) List()
    {
        var list = canvas.Object.Create("list").Add(new EndlessSwipeList { Cellsize = new(100), AutoSize = true });
        Element? first = null;
        for (var i = 0; i < 10; i++)
        {
            var item = list.Object.Create($"{i}").Add(new Panel { Size = new(100) });
            var drag = item.Object.Add(new ScrollableDragDropItem { DragDropRoot = canvas, DragDropThreshold = 20 });
            drag.EventClicked += _ => calls.Add("clicked");
            drag.EventDropped += (_, _) => calls.Add("dropped");
            first ??= item;
        }
        // Frames must pass before the list is used, so that it can set up its cells.
        stage.Frames(2);
        return (list, first!);
    }

    /// <summary>Goes through some places, a frame each. The first is where it is pressed.</summary>
    private void Drag((float X, float Y)? press, params (float X, float Y)[] places)
    {
        stage.Frame();
        // Without a press the pointer stays as the last call left it, which lets a test go on with
        // a drag after checking something.
        if (press is { } down)
        {
            stage.Point(PointerPhase.Move, down.X, down.Y);
            stage.Point(PointerPhase.Down, down.X, down.Y);
        }
        foreach (var (x, y) in places)
        {
            stage.Point(PointerPhase.Move, x, y);
            stage.Frame(1 / 32.0);
        }
    }

    private sealed class Resting(List<string> calls) : DragDropItem
    {
        protected override void OnAutoDrop(Vector2 position) => calls.Add($"rest at {position}");
    }

    private sealed class Basket(List<string> calls) : Halvorn.Engine.Scene.Component, Marvet.Core.Ui.IDropTarget
    {
        public void OnPointerEnter(DragDropItem item, Gesture gesture) => calls.Add($"enter {Object.Name}");
        public void OnPointerExit(DragDropItem item, Gesture gesture) => calls.Add($"exit {Object.Name}");
        public void OnDropped(DragDropItem item, Gesture gesture) => calls.Add($"drop {Object.Name}");
    }
}
