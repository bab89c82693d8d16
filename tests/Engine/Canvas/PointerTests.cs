/*
 * Sends pointer events to a screen and checks who is told of them, and in which order. Boxes are
 * laid over each other, and recorders on them write each call into one shared list, so the order
 * between different objects is kept too. Taken returns that list as text and empties it, so each
 * assertion sees only what came since the last one. New or changed boxes need a Frame before the
 * pointer is used on them.
 */
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Engine.Scene;

namespace Halvorn.Tests.Engine.Canvas;

public sealed class PointerTests : IDisposable
{
    private readonly Screen screen = new();
    private readonly List<string> calls = [];

    public void Dispose() => screen.Dispose();

    [Fact]
    public void Events_reach_the_topmost_thing_and_the_nearest_one_above_that_wants_them()
    {
        var list = Add("list", 0, 0, 400, 400, screen.Root.Object, new DragRecorder("list", calls));
        var button = Add("button", 0, 0, 100, 100, list.Object, new ClickRecorder("button", calls));
        Add("label", 0, 0, 50, 50, button.Object);
        screen.Frame();

        // A press that begins beside everything stays without effect, even if the pointer is then
        // moved onto the button and let go there.
        Assert.False(screen.Point(PointerPhase.Down, 600, 600));
        Assert.False(screen.Point(PointerPhase.Move, 20, 20));
        Assert.False(screen.Point(PointerPhase.Up, 20, 20));
        Assert.Empty(calls);

        screen.Click(20, 20);
        // The label is on top but wants nothing, so the button above it in the tree gets the
        // events.
        Assert.Equal("button enter, button press, button release, button click", Taken());

        screen.Point(PointerPhase.Down, 20, 20);
        // 5 pixels are not yet a drag; with the next move, 20 from the start, it begins.
        screen.Point(PointerPhase.Move, 25, 20);
        screen.Point(PointerPhase.Move, 40, 20);
        screen.Point(PointerPhase.Move, 200, 20);
        screen.Point(PointerPhase.Up, 300, 20);
        // Once the list takes over the drag, the button is released without a click. It hears of
        // the pointer leaving only when that really happens.
        Assert.Equal("button press, button release, list begin, list drag, button leave, list drag, list end", Taken());

        button.BlocksPointer = false;
        screen.Click(20, 20);
        // The label still lies there, but doesn't bring the click to the button either, and the
        // list has no use for clicks.
        Assert.Empty(Taken());
    }

    [Fact]
    public void A_drag_can_be_handed_on_and_dropped()
    {
        var first = Add("first", 0, 0, 100, 100, screen.Root.Object, new DragRecorder("first", calls));
        Add("zone", 200, 0, 100, 100, screen.Root.Object, new DropRecorder(calls));
        var elsewhere = screen.World.Create("park").Add(new DragRecorder("park", calls));
        screen.Frame();

        screen.Point(PointerPhase.Down, 50, 50);
        screen.Point(PointerPhase.Move, 80, 50);
        // The recorder only has a gesture once the drag has begun, so the move must come first.
        first.Object.Find<DragRecorder>()!.Gesture!.Dragged = elsewhere.Object;
        first.Object.ActiveSelf = false;
        screen.Frame();
        screen.Point(PointerPhase.Move, 250, 50);
        screen.Point(PointerPhase.Up, 250, 50);
        // The new owner lies on no canvas and still gets the rest of the drag. The drop comes
        // before the end.
        Assert.Equal("first begin, first drag, park drag, drop, park end", Taken());

        first.Object.ActiveSelf = true;
        screen.Frame();
        screen.Point(PointerPhase.Down, 50, 50);
        screen.Point(PointerPhase.Move, 250, 50);
        screen.Point(PointerPhase.Cancel, 250, 50);
        // Cancelled over the zone, the drag ends but nothing is dropped.
        Assert.Equal("first begin, first drag, first end", Taken());
    }

    [Fact]
    public void The_second_half_of_a_double_click_does_not_reach_what_the_first_has_brought_under_the_pointer()
    {
        AddButton("more", width: 300);
        Click(50);
        Click(50);
        Assert.Equal("more, more", Taken());

        AddButton("yes", width: 100);
        Click(50);
        Click(50);
        // "yes" now covers the place that was just clicked, so two quick clicks there are
        // swallowed, and "more" beneath doesn't get them either.
        Assert.Empty(Taken());
        // Who never stops clicking gets on all the same, and who clicks beside it means what is there.
        Click(50);
        Click(150);
        Click(50);
        // The third click in a row counts. At 150 only "more" lies, as "yes" is 100 wide, so that
        // click counts at once.
        Assert.Equal("yes, more, yes", Taken());

        // While the game halts, nobody reads.
        Click(150);
        AddButton("no", width: 200);
        screen.Frame(3);
        screen.Click(150, 50);
        // This is the click from before "no" came. One frame of 3 s doesn't count as time to see
        // the new button, so the click after it is lost.
        Assert.Equal("more", Taken());

        void AddButton(string name, float width) =>
            Add(name, 0, 0, width, 100, screen.Root.Object).Object.Add(new Clickable()).Clicked += () => calls.Add(name);

        void Click(float x)
        {
            // Clicks follow each other after 0.2 s, as in a double click.
            screen.Frame(0.2);
            screen.Click(x, 50);
        }
    }

    [Fact]
    public void Canvases_lie_by_their_order_and_a_nested_one_leaves_its_surroundings()
    {
        var back = Add("back", 0, 0, 100, 100, screen.Root.Object, new ClickRecorder("back", calls));
        back.Clips = true;
        var list = Add("list", 0, 0, 0, 0, back.Object).Object.Create("open")
            .Add(new CanvasRoot { OwnOrder = true, Order = 30, Free = true, Anchor = Spot.BottomLeft, Size = new(300, 300) });
        list.Object.Add(new ClickRecorder("open", calls));
        var front = screen.World.Create("front").Add(new CanvasRoot { Order = 20 });
        Add("cover", 0, 0, 400, 400, front.Object, new ClickRecorder("cover", calls));
        screen.Frame();

        // The point is outside the clipping "back" and inside both others; 30 lies over 20.
        Assert.Equal("open", screen.Stage.At(new(200, 200))!.Name);
        // The new order counts at once, without a frame.
        list.Order = 10;
        Assert.Equal("cover", screen.Stage.At(new(200, 200))!.Name);
    }

    private string Taken()
    {
        var text = string.Join(", ", calls);
        calls.Clear();
        return text;
    }

    private static Box Add(string name, float x, float y, float width, float height, SceneObject above, Component? component = null)
    {
        var box = above.Create(name).Add(new Box { Free = true, Size = new(width, height) });
        box.Anchor = Spot.BottomLeft;
        box.Position = new(x, y);
        if (component is not null) box.Object.Add(component);
        return box;
    }

    /// <summary>
    /// Takes no drags, so a drag that begins on it goes to the next one above that does.
    /// </summary>
    private sealed class ClickRecorder(string name, List<string> calls) : Component, IPressTarget, IClickTarget, IHoverTarget
    {
        public void OnPress(Gesture gesture) => calls.Add($"{name} press");
        public void OnRelease(Gesture gesture) => calls.Add($"{name} release");
        public void OnClick(Gesture gesture) => calls.Add($"{name} click");
        public void OnEnter(Gesture gesture) => calls.Add($"{name} enter");
        public void OnLeave(Gesture gesture) => calls.Add($"{name} leave");
    }

    private sealed class DragRecorder(string name, List<string> calls) : Component, IDragTarget
    {
        /// <summary>
        /// Kept so that a test can hand the running drag to another object.
        /// </summary>
        public Gesture? Gesture { get; private set; }

        public void OnBeginDrag(Gesture gesture) => Record("begin", gesture);
        public void OnDrag(Gesture gesture) => Record("drag", gesture);
        public void OnEndDrag(Gesture gesture) => Record("end", gesture);

        private void Record(string done, Gesture gesture)
        {
            Gesture = gesture;
            calls.Add($"{name} {done}");
        }
    }

    private sealed class DropRecorder(List<string> calls) : Component, IDropTarget
    {
        public void OnDrop(Gesture gesture) => calls.Add("drop");
    }
}
