/*
 * Uses the widgets as a player would and checks what they report, hold and show. A test hangs its
 * elements into the canvas of a Screen with Add, runs a Frame so that they get their places, and
 * then sends events through Click, Press and Write. Handlers put what they hear into one list,
 * which Taken reads and empties, so each comparison covers only what has happened since the last
 * one. xUnit makes a new instance for each test, so neither screen nor list is shared between
 * tests.
 */
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Input;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using SkiaSharp;

namespace Halvorn.Tests.Engine.Canvas;

public sealed class WidgetTests : IDisposable
{
    private readonly Screen screen = new();
    private readonly List<string> calls = [];

    public void Dispose() => screen.Dispose();

    [Fact]
    public void A_button_is_clicked_by_pointer_and_keys_unless_it_is_off()
    {
        var window = Add(new Window { Title = "Pets", Size = new(600, 400) });
        var row = Add(new Row { Size = new(500, 48), Gap = 8 }, window.Object);
        Button[] buttons = [.. "abc".Select(name => Add(new Button { Label = $"{name}" }, row.Object))];
        foreach (var button in buttons)
        {
            button.Clicked += () => calls.Add(button.Label);
            button.ClickedInVain += () => calls.Add($"not {button.Label}");
        }
        window.Closed += () => calls.Add("closed");
        // A button that is off still answers the pointer, but with ClickedInVain, hence "not b" in
        // the list.
        buttons[1].Interactable = false;
        screen.Frame();

        Click(buttons[0]);
        Click(buttons[1]);
        // The two tabs and Enter click c. Left passes over b, which is off, so Space clicks a, and
        // Escape closes the window.
        foreach (var key in new[] { Key.Tab, Key.Tab, Key.Enter, Key.Left, Key.Space, Key.Escape }) Press(key);
        Assert.Equal("a, not b, c, a, closed", Taken());
    }

    [Fact]
    public void Who_presses_Enter_twice_does_not_answer_the_question_that_the_first_press_has_brought()
    {
        var buttons = new[] { "buy", "yes" }.Select(name => Add(new Button { Label = name })).ToArray();
        foreach (var button in buttons)
        {
            // Whichever button is clicked, the focus goes to "yes", as when a question opens under
            // the player's hands.
            button.Clicked += () =>
            {
                calls.Add(button.Label);
                screen.Stage.Focus.On = buttons[1].Object;
            };
        }
        screen.Frame(1);
        // No frame lies between the two presses of Enter. The first clicks "buy" and moves the
        // focus, so the second meets "yes" at the same moment and must be dropped.
        foreach (var key in new[] { Key.Tab, Key.Enter, Key.Enter }) Press(key);
        Assert.Equal("buy", Taken());
        // Four frames of 0.15 seconds let 0.6 seconds pass, after which Enter counts again.
        for (var frames = 0; frames < 4; frames++) screen.Frame(0.15);
        Press(Key.Enter);
        Assert.Equal("yes", Taken());

        // With nothing chosen, the game takes the first press and asks.
        screen.Stage.Focus.On = null;
        Press(Key.Enter);
        screen.Stage.Focus.On = buttons[1].Object;
        // The focus has come to "yes" only after an Enter that no element had, and still this next
        // press is too early to click it.
        Press(Key.Enter);
        Assert.Equal("", Taken());
    }

    [Fact]
    public void A_button_that_comes_back_shows_that_it_cannot_be_used_any_more()
    {
        var window = Add(new Window { Size = new(600, 400) });
        var button = Add(new Button { Label = "Feed" }, window.Object);
        screen.Frame();
        button.Object.ActiveSelf = false;
        screen.Frame();
        // The window is switched off while the button is inactive, so the button has to notice the
        // change on its return.
        window.Interactable = false;
        button.Object.ActiveSelf = true;
        screen.Frame();
        var seen = screen.Pixels();
        // The forced redraw gives the picture to compare with. Had the button come back with its
        // old look, the green of some pixels would differ by more than the 3 allowed for rounding.
        button.RedrawItself();
        screen.Frame();
        Assert.Equal(0, seen.Zip(screen.Pixels()).Count(static pair => Math.Abs(pair.First.Green - pair.Second.Green) > 3));
    }

    [Fact]
    public void A_mask_is_shown_in_two_colours_and_with_lines_around_it()
    {
        using var mask = SKSurface.Create(new SKImageInfo(40, 20));
        using var red = new SKPaint { Color = SKColors.Red };
        mask.Canvas.Clear(SKColors.Black);
        // The left half of the mask stays black and takes Colour, the right half is red and takes
        // OtherColour.
        mask.Canvas.DrawRect(20, 0, 20, 20, red);
        var image = Add(new Image { Sprite = new("mask", mask.Snapshot()), Size = new(40, 20), Colour = SKColors.Green, OtherColour = SKColors.Gold });
        (image.Rim, image.OuterRim) = (SKColors.White, SKColors.Blue);
        screen.Frame();
        var left = image.ToPixels(new(10, 10));
        var pixels = screen.Pixels();
        // Counted from x = 10 in the image, 0 lies in the left half and 20 at x = 30 in the right
        // one. -12 and -15 lie 2 and 5 pixels outside the left edge, on the inner and the outer
        // line.
        foreach (var (aside, colour) in new[] { (0, SKColors.Green), (20, SKColors.Gold), (-12, SKColors.White), (-15, SKColors.Blue) })
        {
            // The edges of the lines are soft.
            var seen = pixels[(720 - (int)left.Y) * 1280 + (int)left.X + aside];
            Assert.InRange(Math.Abs(seen.Red - colour.Red) + Math.Abs(seen.Green - colour.Green) + Math.Abs(seen.Blue - colour.Blue), 0, 50);
        }
    }

    [Fact]
    public void One_of_a_group_is_on()
    {
        var row = Add(new Row());
        var group = row.Object.Add<SwitchGroup>();
        group.Changed += () => calls.Add(((Tab)group.Chosen!).Label);
        Tab[] tabs = [.. "abc".Select(name => Add(new Tab { Label = $"{name}", On = name == 'a' }, row.Object))];
        screen.Frame();
        Click(tabs[1]);
        // The second click on a tab that is on neither switches it off nor tells of a change, so
        // "b" is heard once.
        Click(tabs[1]);
        // Set tells the group like a click does, which is where "c" comes from.
        tabs[2].Set(true);
        Assert.Equal(("b, c", tabs[2]), (Taken(), group.Chosen));
        Assert.Equal(1, tabs.Count(tab => tab.On));
    }

    [Fact]
    public void Whoever_is_chosen_out_of_sight_is_on_when_all_come_back()
    {
        var row = Add(new Row());
        row.Object.Add<SwitchGroup>();
        Tab[] tabs = [Add(new Tab(), row.Object), Add(new Tab { On = true }, row.Object)];
        screen.Frame();
        row.Object.ActiveSelf = false;
        // The group has to settle this when the row returns: the second tab was on before, and the
        // one chosen while hidden must win.
        tabs[0].On = true;
        row.Object.ActiveSelf = true;
        Assert.Equal([tabs[0]], tabs.Where(static tab => tab.On));
    }

    [Fact]
    public void A_slider_follows_the_finger_in_steps()
    {
        var window = Add(new Box(232, 40) { Modal = true });
        var slider = Add(new Slider { Size = new(232, 40), Most = 10, Step = 1 }, window.Object);
        slider.Changed += () => calls.Add($"{slider.Value}");
        screen.Frame();
        // The left end of the track is 16 pixels in. With as much left free on the right, 200
        // pixels remain for 10 steps, 20 for each.
        var left = slider.ToPixels(new(16, 20));
        screen.Point(PointerPhase.Down, left.X + 40, left.Y);
        // 63 pixels are 3.15 steps and give 3. The pointer is now 90 pixels above the line, but a
        // slider once held goes on following.
        screen.Point(PointerPhase.Move, left.X + 63, left.Y + 90);
        // Far beyond the right end the value stops at Most, 10.
        screen.Point(PointerPhase.Move, left.X + 900, left.Y);
        screen.Point(PointerPhase.Up, left.X + 900, left.Y);
        Press(Key.Left);
        // Set changes the value without raising Changed, so no 4 is in the list.
        slider.Set(4);
        Assert.Equal("2, 3, 10, 9", Taken());
    }

    [Fact]
    public void A_slider_beside_the_game_leaves_it_the_arrows_and_the_other_buttons_of_the_mouse()
    {
        var slider = Add(new Slider { Size = new(232, 40), Most = 10, Step = 1 });
        screen.Frame();
        // The click in the middle sets 5, the value that the right button must then leave alone.
        Click(slider);
        // False means that the stage did not use the key. In the modal box of the test before, the
        // same arrow moved the slider after a pointer had been on it.
        Assert.False(screen.Stage.Handle(new KeyEvent(Key.Left, true)));
        var left = slider.ToPixels(new(16, 20));
        screen.Point(PointerPhase.Down, left.X, left.Y, PointerButton.Right);
        screen.Point(PointerPhase.Move, left.X + 40, left.Y);
        screen.Point(PointerPhase.Up, left.X + 40, left.Y, PointerButton.Right);
        Assert.Equal(5, slider.Value);

        // Who goes about by keys means the slider.
        Press(Key.Tab);
        Press(Key.Left);
        Assert.Equal(4, slider.Value);
    }

    [Fact]
    public void A_dropdown_unfolds_where_there_is_room_and_gives_the_focus_back()
    {
        // At the bottom edge there is no room below, so the list has to open upwards.
        var dropdown = Add(new Dropdown { Options = [new("one"), new("two"), new("three")], Chosen = 1, Anchor = Spot.Bottom });
        dropdown.Changed += () => calls.Add($"{dropdown.Chosen}");
        screen.Frame();

        Click(dropdown);
        screen.Frame();
        // The list starts at the chosen option 1, so Up leads to 0 and Enter takes it.
        Press(Key.Up);
        Press(Key.Enter);
        Assert.Equal(("0", false, dropdown.Object), (Taken(), dropdown.IsOpen, screen.Stage.Focus.On));

        Click(dropdown);
        screen.Frame(1);
        // The point lies 80 pixels above the lower edge, on the last option, number 2.
        screen.Click(640, 48 + 4 + 8 + 20);
        Assert.Equal("2", Taken());
        Click(dropdown);
        screen.Frame();
        // After Escape the next click opens the list anew, and a click far outside closes it.
        // Neither way out changes the choice.
        Press(Key.Escape);
        Click(dropdown);
        screen.Frame();
        screen.Click(30, 30);
        Assert.Equal(("", false), (Taken(), dropdown.IsOpen));
    }

    [Fact]
    public void A_field_is_written_in_as_everywhere()
    {
        var field = Add(new TextField { Size = new(200, 48), Limit = 12 });
        field.Changed += () => calls.Add(field.Value);
        field.Ended += () => calls.Add("ended");
        screen.Frame();
        Click(field);

        Write("Leo the cat");
        // Control with Backspace takes the word "cat" and leaves the space before it.
        Press(Key.Backspace, Modifiers.Control);
        // Eight letters are there and the limit is 12, so of "lions" only "lion" fits.
        Write("lions");
        Press(Key.Home);
        // The selection reaches to the end of "Leo" without the space, so N replaces three
        // letters.
        Press(Key.Right, Modifiers.Control | Modifiers.Shift);
        Write("N");
        Assert.Equal("Leo the cat, Leo the , Leo the lion, N the lion", Taken());

        // So Windows tells of AltGr, which writes a letter and chooses nothing.
        Press(Key.A, Modifiers.Control | Modifiers.Alt);
        Write("ą");
        Press(Key.Backspace);
        Assert.Equal("Ną the lion, N the lion", Taken());

        // Text still being composed is shown but not yet part of Value, and Backspace meanwhile
        // belongs to the composing, so no letter of Value is lost.
        screen.Stage.Handle(new TextEvent("に", Composing: true, Caret: 1));
        Press(Key.Backspace);
        Assert.Equal("N the lion", field.Value);
        screen.Stage.Handle(new TextEvent("日"));
        // The astronaut is one sign of five UTF-16 units. With 11 of 12 used it does not fit, and
        // it must not be cut into halves; the x after it is not taken either.
        Write("👩‍🚀x");
        Assert.Equal("N日 the lion", field.Value);
        Press(Key.End);
        // Five steps remove " lion" and leave six units, so now the astronaut fits, and a single
        // Backspace removes it whole.
        for (var i = 0; i < 5; i++) Press(Key.Backspace);
        Write("👩‍🚀");
        Press(Key.Backspace);
        Taken();
        Press(Key.Enter);
        Assert.Equal(("ended", "N日 the", null), (Taken(), field.Value, screen.Stage.Focus.On));
    }

    [Fact]
    public void The_first_click_into_a_number_chooses_it_whole_and_the_next_one_a_place()
    {
        var field = Add(new TextField { Size = new(200, 48), Centred = true, Value = "0" });
        screen.Frame();
        Click(field);
        Write("35");
        Assert.Equal("35", field.Value);
        Click(field);
        // Had the second click chosen the whole number again, Home would still have dropped the
        // selection, so the 1 lands in front of 35.
        Press(Key.Home);
        Write("1");
        Assert.Equal("135", field.Value);

        // Who has come by the keys and written something points at a place at once.
        screen.Stage.Focus.On = null;
        screen.Stage.Focus.On = field.Object;
        // Coming by focus chooses the whole number too, so 24 replaces 135.
        Write("24");
        Press(Key.Home);
        // Near the right edge the click puts the caret behind the number. Choosing it whole would
        // give 7, and ignoring the click would give 724.
        var end = field.ToPixels(new(190, 24));
        screen.Click(end.X, end.Y);
        Write("7");
        Assert.Equal("247", field.Value);

        // A list may show the number anew when the popup around it has put him there already.
        screen.Stage.Focus.On = null;
        screen.Stage.Focus.On = field.Object;
        // A value set from outside must not use up the first click, which still chooses all, so 6
        // replaces the 0.
        field.Set("0");
        Click(field);
        Write("6");
        Assert.Equal("6", field.Value);
    }

    [Fact]
    public void What_is_longer_than_its_field_is_scrolled_by_the_wheel()
    {
        var field = Add(new TextField { Size = new(200, 112), Lines = true });
        screen.Frame();
        field.Set(string.Join('\n', Enumerable.Range(0, 20)));
        screen.Frame();
        // Near the upper left corner, so that a click there puts the caret before the topmost line
        // in view.
        var corner = field.ToPixels(new(18, 90));
        screen.Click(corner.X, corner.Y);
        Write("a");
        // A large turn of the wheel brings the field back to its first line, so the b lands at
        // index 0.
        Assert.True(field.OnWheel(new(0, 100)));
        screen.Frame(1);
        screen.Click(corner.X, corner.Y);
        Write("b");
        Assert.Equal((0, true), (field.Value.IndexOf('b'), field.Value.Contains("a16")));
    }

    [Fact]
    public void A_long_list_has_only_the_rows_that_are_seen_and_scrolls_without_garbage()
    {
        var file = Template.Load("tests/row");
        var list = Add(new RowList { Size = new(300, 400), RowHeight = 40, Gap = 10, Row = file });
        // The labels are made beforehand, so that the callback which fills the rows creates no
        // strings during the measurement.
        var names = Enumerable.Range(0, 2000).Select(i => $"{i}").ToArray();
        list.Show(2000, (row, i) => row.Find<Badge>()!.Label = names[i]);
        screen.Frame();
        // A row takes 40 pixels and a gap of 10, so 400 pixels show eight rows.
        Assert.Equal("0 1 2 3 4 5 6 7", Seen());

        list.OnWheel(new(0, -10));
        screen.Frame();
        Assert.Equal("13 14 15 16 17 18 19 20", Seen());
        list.Reveal(SKRect.Create(0, 1999 * 50, 1, 40));
        screen.Frame();
        Assert.Equal("1992 1993 1994 1995 1996 1997 1998 1999", Seen());
        // Of 2000 rows at most ten exist as elements, so rows that leave the view are used again
        // for those that come.
        Assert.InRange(list.Children.Count, 8, 10);

        // Letters of all ten digits are known by now; what is left is the list's own.
        for (var i = 0; i < 100; i++) Scroll();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++) Scroll();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        // Moves back towards the start by 7 pixels, so a hundred rounds pass 700 pixels, or 14
        // rows. It calls Layout alone, because a whole Frame would bring the garbage of other
        // systems into the count.
        void Scroll()
        {
            list.Offset -= new System.Numerics.Vector2(0, 7);
            screen.Stage.Layout(1280, 720);
        }

        // Counts a row as seen if its middle line lies within the list, and sorts by number, as
        // the order of the children says nothing about their places.
        string Seen()
        {
            var rows = list.Children.Where(row => list.Holds(row.ToPixels(new(5, 20))));
            return string.Join(' ', rows.Select(row => int.Parse(((Badge)row).Label)).Order());
        }
    }

    [Fact]
    public void A_thrown_list_runs_on_and_comes_back_from_beyond_its_end()
    {
        var view = Add(new ScrollView { Size = new(300, 400) });
        Add(new Box(300, 1000), view.Object);
        screen.Frame();
        screen.Point(PointerPhase.Down, 640, 360);
        for (var i = 1; i <= 5; i++)
        {
            screen.Point(PointerPhase.Move, 640, 360 + 20 * i);
            // The frames between the moves give the drag a duration, from which the throw gets its
            // speed.
            screen.Frame();
        }
        screen.Point(PointerPhase.Up, 640, 460);
        Assert.Equal(100, view.Offset.Y);
        for (var i = 0; i < 60; i++) screen.Frame();
        // Sixty frames are two seconds. The list must have run on from 100 but may not pass 600,
        // where its 1000 pixels end in a view of 400.
        Assert.InRange(view.Offset.Y, 130, 600);

        screen.Point(PointerPhase.Down, 640, 360);
        // The pull of 1360 pixels is longer than the whole way back, so the list is held beyond
        // its start until the finger goes up.
        screen.Point(PointerPhase.Move, 640, -1000);
        Assert.True(view.Offset.Y < 0);
        screen.Point(PointerPhase.Up, 640, -1000);
        for (var i = 0; i < 60; i++) screen.Frame();
        Assert.Equal((0, 1), (view.Offset.Y, view.Share.Y));
    }

    [Fact]
    public void A_scroll_bar_goes_as_soon_as_all_is_to_be_seen()
    {
        var view = Add(new ScrollView { Size = new(300, 400) });
        var lines = Add(new Column(), view.Object);
        // The boxes are as black as the cleared screen, so a pixel of another colour can only come
        // from the scroll bar.
        Add(new Box(300, 300) { Colour = SKColors.Black }, lines.Object);
        var last = Add(new Box(300, 300) { Colour = SKColors.Black }, lines.Object);
        Add(new ScrollBar { Size = new(12, 400), View = view });
        screen.Frame();
        Assert.Contains(screen.Pixels(), static pixel => pixel != SKColors.Black);
        // Without the second box 300 pixels remain in a view of 400, and the very next frame must
        // show no bar.
        last.Object.ActiveSelf = false;
        screen.Frame();
        Assert.DoesNotContain(screen.Pixels(), static pixel => pixel != SKColors.Black);
    }

    /// <summary>
    /// Creates an object named after the type, below the given one or else below the canvas, and
    /// returns the element for further use.
    /// </summary>
    private T Add<T>(T element, SceneObject? above = null) where T : Element =>
        (above ?? screen.Root.Object).Create(typeof(T).Name).Add(element);

    /// <summary>
    /// Takes the middle from the present size and place, so the element must have been through a
    /// Frame.
    /// </summary>
    private void Click(Element element)
    {
        var middle = element.ToPixels(new(element.Width / 2, element.Height / 2));
        screen.Click(middle.X, middle.Y);
    }

    /// <summary>
    /// Both events come without a frame between them, so to the stage no time passes during a
    /// press.
    /// </summary>
    private void Press(Key key, Modifiers modifiers = Modifiers.None)
    {
        screen.Stage.Handle(new KeyEvent(key, true, Modifiers: modifiers));
        screen.Stage.Handle(new KeyEvent(key, false, Modifiers: modifiers));
    }

    private void Write(string text) => screen.Stage.Handle(new TextEvent(text));

    /// <summary>
    /// Gives what was heard, in order, and forgets it; an empty text means that nothing was.
    /// </summary>
    private string Taken()
    {
        var text = string.Join(", ", calls);
        calls.Clear();
        return text;
    }
}
