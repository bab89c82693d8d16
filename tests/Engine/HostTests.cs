/*
 * Runs a whole host without a visible window and checks how its frames, input, chores and
 * lifecycle work together. Time moves only through the DrivenPlayer, whose clicks, touches, keys
 * and waits pass as frames, so results do not depend on the speed of the machine. The small
 * components at the end, together with EachFrame, write down what reaches them during those
 * frames. Each test has a host of its own, which Dispose ends.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Device;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Input;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using SkiaSharp;

namespace Halvorn.Tests.Engine;

public sealed class HostTests : IDisposable
{
    private readonly Host host;
    private readonly DrivenPlayer player;
    private readonly InputState input;

    public HostTests()
    {
        var time = new DrivenTime(DateTimeOffset.UnixEpoch);
        host = new Host("Test", 640, 360, time, offscreen: true);
        player = new DrivenPlayer(host, time);
        input = host.World.System<InputState>();
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void What_is_destroyed_is_not_held_while_nothing_is_drawn()
    {
        var model = ShowAndDestroy();
        // The frames after the destruction give the host the chance to let go of the model; what
        // it still held would survive the collection.
        player.Wait(1);
        GC.Collect();
        Assert.False(model.IsAlive);

        // If this were inlined, the local variable could live on in the test's own stack frame and
        // keep the model alive whatever the host does.
        [MethodImpl(MethodImplOptions.NoInlining)]
        WeakReference ShowAndDestroy()
        {
            var shown = host.World.Create("Passing").Add<ModelRenderer>();
            player.Wait();
            shown.Object.Destroy();
            return new(shown);
        }
    }

    [Theory]
    [InlineData(640, 360), InlineData(900, 500)]
    public void A_picture_shows_what_is_drawn_the_right_way_up_in_any_size(int width, int height)
    {
        // The red corner is at the upper left. White at the lower left shows that the picture is
        // not upside down, and white at the upper right that it is not mirrored.
        host.Overlay += canvas =>
        {
            canvas.Clear(SKColors.White);
            using var paint = new SKPaint { Color = SKColors.Red };
            canvas.DrawRect(0, 0, 20, 10, paint);
        };
        // The second size differs from the one the host began with, so the surfaces must follow
        // the window.
        host.Window.Resize(width, height);
        player.Wait();
        using var picture = host.Picture();
        Assert.Equal((width, height), (picture.Width, picture.Height));
        Assert.Equal(
            [SKColors.Red, SKColors.White, SKColors.White],
            [picture.GetPixel(5, 5), picture.GetPixel(5, height - 5), picture.GetPixel(width - 5, 5)]);
    }

    [Fact]
    public void What_fails_to_be_drawn_is_logged_and_the_next_frame_is_whole()
    {
        var failures = new List<LogEntry>();
        Log.Received += failures.Add;
        var fails = true;
        host.Overlay += canvas =>
        {
            // The shift comes before the failure on purpose. If it were left on the canvas, the
            // next frame would be shifted by 200, and the pixel at 105 would be white instead of
            // red.
            canvas.Translate(100, 0);
            if (fails) throw new InvalidOperationException("on purpose");
            canvas.Clear(SKColors.White);
            using var paint = new SKPaint { Color = SKColors.Red };
            canvas.DrawRect(0, 0, 20, 10, paint);
        };
        // This picture is drawn while the overlay throws, and the failure must end in the log, not
        // here.
        host.Picture().Dispose();
        fails = false;
        using var picture = host.Picture();
        Log.Received -= failures.Add;
        Assert.Single(failures);
        Assert.Equal(SKColors.Red, picture.GetPixel(105, 5));
    }

    [Fact]
    public void A_terminal_that_is_gone_ends_nothing()
    {
        var terminal = Console.Error;
        Console.SetError(new GoneTerminal());
        Log.Print("Nobody reads this.");
        // The error stream belongs to the whole process, so the old one is put back for other
        // tests.
        Console.SetError(terminal);
    }

    [Fact]
    public void On_a_steady_clock_chores_end_between_frames_and_come_back_in_the_order_of_the_asking()
    {
        host.World.Clock.Steady = true;
        var (main, ended, seen) = (host.World.System<MainThread>(), false, new List<int>());
        // The work is posted so that it runs inside a frame, where the steady clock's rule for
        // chores applies.
        main.Post(() =>
        {
            // The first one asked is the last to be done.
            Task[] chores = [.. Enumerable.Range(0, 4).Select(static number => Chores.Run(() => Thread.Sleep(60 - 20 * number)))];
            for (var i = 0; i < chores.Length; i++)
            {
                // Each callback needs a variable of its own, as the loop's i is shared and would
                // be 4 for all of them by then.
                var number = i;
                chores[i].Then(main, () => seen.Add(number));
            }
            // The last chore sleeps 0 milliseconds and could be over by now, but on a steady clock
            // none may show as completed within the frame that asked for it.
            Thread.Sleep(20);
            ended = Array.Exists(chores, static chore => chore.IsCompleted);
        });
        player.Wait();
        Assert.Equal((false, 0), (ended, seen.Count));
        // The chores take 60, 40, 20 and 0 milliseconds, so in the order of their ends the list
        // would be turned round.
        player.Wait();
        Assert.Equal([0, 1, 2, 3], seen);
    }

    [Fact]
    public void A_steady_frame_can_wait_for_a_chore_and_share_its_loops()
    {
        host.World.Clock.Steady = true;
        var sums = (0, 0);
        // Counts once directly and once inside a chore that the frame waits for with Finish. Both
        // loops use the same options, and the frame must not block the threads that the chore's
        // loop needs.
        host.World.System<MainThread>().Post(() => sums = (Count(), Chores.Run(Count).Finish()));
        player.Wait();
        Assert.Equal((1000, 1000), sums);

        static int Count()
        {
            var count = 0;
            // The loop runs on several threads, so a plain count++ could lose steps.
            Parallel.For(0, 1000, Chores.Spread, _ => Interlocked.Increment(ref count));
            return count;
        }
    }

    [Fact]
    public void Presses_are_seen_once_by_frames_and_once_by_fixed_steps()
    {
        var watcher = host.World.Create("watcher").Add(new Watcher(input));
        // Each click goes to a place one pixel further, so the last is at 10 + 19 = 29.
        for (var i = 0; i < 20; i++) player.Click(new Vector2(10 + i, 20));
        player.Wait(0.1);
        // Frames and fixed steps need not come in equal number, and still each press must show in
        // exactly one of either.
        Assert.Equal((20, 20), (watcher.Frames, watcher.Steps));
        Assert.Equal(new Vector2(29, 20), input.Position);
    }

    [Fact]
    public void Fingers_are_followed_from_coming_down_to_leaving()
    {
        var seen = new List<string>();
        host.World.Create("watcher").Add(new EachFrame(() =>
        {
            if (input.Touches.Count > 0) seen.Add(string.Join(' ', input.Touches.Select(touch => $"{touch.Finger}{touch.Phase}{touch.Delta.X}")));
        }));
        // The first finger goes 4 pixels in two moves of 2. The second rests, but is still
        // reported as Moved, by 0. Coming down and leaving have frames of their own, which makes
        // four entries.
        player.Touch(1.0 / 15, (new Vector2(10, 10), new Vector2(14, 10)), (new Vector2(50, 10), new Vector2(50, 10)));
        player.Wait();
        Assert.Equal(["1Began0 2Began0", "1Moved2 2Moved0", "1Moved2 2Moved0", "1Ended0 2Ended0"], seen);
    }

    [Fact]
    public void Things_of_the_scene_take_what_the_canvas_leaves_to_them()
    {
        var camera = host.World.Create("camera").Add<CameraView>();
        camera.Transform.Position = new Vector3(0, 0, -10);
        var taken = new List<string>();
        var cow = host.World.Create("cow").Create("hide").Add<BoxCollider>().Object;
        // The target sits on the parent of the object with the collider, so a hit has to be passed
        // upwards to be heard.
        cow.Parent!.Add(new Target(taken));
        var card = host.World.Create("canvas").Add<CanvasRoot>().Object.Create("card").Add(new Element { Size = new(200, 200) });
        card.Anchor = Spot.BottomLeft;
        card.Object.Add(new Target(taken));
        player.Wait();

        // The card covers 200 by 200 pixels at the lower left, so the first point misses it and
        // the second lies on it.
        var (onCow, onCard) = (new Vector2(320, 180), new Vector2(20, 20));
        player.Click(onCow);
        // The drag begins on the card, and what is heard is the drop on the cow; it must not count
        // as a click on either.
        player.Drag(onCard, onCow);
        player.Turn(onCow, 1);
        // The cow is not on this layer, so the click after it finds nothing and leaves no entry.
        input.SceneLayers = Layers.Mask("Other");
        player.Click(onCow);
        input.SceneLayers = Layers.Everything;
        // The card now covers the cow, and the canvas comes before the scene.
        card.Size = new(2000, 2000);
        player.Click(onCow);
        Assert.Equal(["click cow", "drop cow", "wheel cow", "click card"], taken);
    }

    [Fact]
    public void Keys_that_the_canvas_uses_are_not_seen_by_the_game()
    {
        var seen = new List<Key>();
        host.World.Create("walker").Add(new EachFrame(() => seen.AddRange(Enum.GetValues<Key>().Where(input.Pressed))));
        var field = host.World.Create("canvas").Add<CanvasRoot>().Object.Create("field").Add(new Typing());
        // Nothing has the focus yet, so W goes to the game. Later the field takes A but declines
        // Escape, which therefore goes on to the game.
        player.Press(Key.W);
        host.World.System<CanvasStage>().Focus.On = field.Object;
        player.Press(Key.A);
        player.Press(Key.Escape);
        Assert.Equal([Key.W, Key.Escape], seen);
    }

    [Theory]
    [InlineData(Key.Escape), InlineData(Key.Back)]
    public void A_key_that_is_held_closes_one_window_and_does_no_more(Key key)
    {
        var (seen, closed) = (0, 0);
        host.World.Create("watcher").Add(new EachFrame(() => seen += input.Pressed(key) ? 1 : 0));
        var window = host.World.Create("canvas").Add<CanvasRoot>().Object.Create("window").Add<Cancellable>();
        window.Cancelled += () =>
        {
            closed++;
            // With the focus gone no element would take the repeats that follow. They must still
            // not reach the game, because their press had been used by the window.
            host.World.System<CanvasStage>().Focus.On = null;
        };
        host.World.System<CanvasStage>().Focus.On = window.Object;
        // One real press and two repeats, with a frame after each, stand for a key held down.
        foreach (var repeated in (bool[])[false, true, true])
        {
            input.Post(new KeyEvent(key, Down: true, repeated));
            player.Wait();
        }
        input.Post(new KeyEvent(key, Down: false));
        player.Wait();
        Assert.Equal((1, 0), (closed, seen));
    }

    [Fact]
    public void A_text_can_be_taken_to_other_programs_and_back()
    {
        // The umlaut and the fox, which takes two UTF-16 units, show that no letters are lost on
        // the way.
        Clipboard.Text = "Füchse 🦊";
        Assert.Equal("Füchse 🦊", Clipboard.Text);
    }

    [Fact]
    public void Turning_away_lets_go_of_what_is_held_and_saves()
    {
        var folder = Directory.CreateTempSubdirectory("engine-tests-");
        host.World.System<Folders>().Data = folder.FullName;
        var told = new List<string>();
        var lifecycle = host.World.System<Lifecycle>();
        lifecycle.FocusChanged += focused => told.Add($"focus {focused}");
        lifecycle.PauseChanged += paused => told.Add($"pause {paused}");
        // Save is not called here, so the value can only be on the disk later because turning away
        // has written it.
        host.World.System<Preferences>().Set("level", 3);
        input.Post(new PointerEvent(0, PointerPhase.Down, default));
        player.Wait();
        // What the first frame has told about focus is not part of the comparison.
        told.Clear();

        player.LookAway(minimise: true);
        // No event for the release was sent; losing the focus must let go of the button, or it
        // would stay held for good.
        Assert.False(input.Held(PointerButton.Left));
        Assert.Equal(3, new Preferences(Path.Combine(folder.FullName, "preferences.json")).Whole("level"));
        player.ComeBack();
        // The focus goes before the pause begins, and on the return the pause ends before the
        // focus is back.
        Assert.Equal(["focus False", "pause True", "pause False", "focus True"], told);
        folder.Delete(recursive: true);
    }

    [Fact]
    public void A_frame_in_which_nothing_happens_leaves_no_garbage()
    {
        host.World.Create("camera").Add<CameraView>();
        host.World.Create("canvas").Add<CanvasRoot>();
        host.World.Create("ground").Add<PlaneCollider>();
        // The first second covers what is allocated only once, such as buffers and lists that
        // grow. Only the ten seconds after it are measured, on this thread.
        player.Wait(1);
        var before = GC.GetAllocatedBytesForCurrentThread();
        player.Wait(10);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    [Fact]
    public void Leaving_is_announced_once_and_ends_the_frames()
    {
        var (lifecycle, goodbyes) = (host.World.System<Lifecycle>(), 0);
        // This handler fails first, and the one after it must still be called.
        lifecycle.Quitting += () => throw new InvalidOperationException("on purpose");
        lifecycle.Quitting += () => goodbyes++;
        // Quit is asked for in each update, but the goodbye may be said only once.
        host.World.Create("leaver").Add(new EachFrame(() => lifecycle.Quit(3)));
        // The tuple is evaluated from left to right, so goodbyes is read after Run has returned
        // with the exit code 3.
        Assert.Equal((3, 1), (host.Run(), goodbyes));
    }

    private sealed class GoneTerminal : StringWriter
    {
        public override void WriteLine(string? value) => throw new IOException("on purpose");
    }

    /// <summary>
    /// Counts the frames and the fixed steps in which the button shows as pressed, so a press seen
    /// twice or missed by either changes its number.
    /// </summary>
    private sealed class Watcher(InputState input) : Component
    {
        public int Frames, Steps;

        protected override void OnUpdate(float seconds) => Frames += input.Pressed(PointerButton.Left) ? 1 : 0;

        protected override void OnFixedStep(float seconds) => Steps += input.Pressed(PointerButton.Left) ? 1 : 0;
    }

    /// <summary>
    /// The three drag methods do nothing but must be there, since the card can start a drag only as
    /// an IDragTarget.
    /// </summary>
    private sealed class Target(List<string> taken) : Component, IClickTarget, IDragTarget, IDropTarget, IWheelTarget
    {
        public void OnClick(Gesture gesture) => taken.Add($"click {Object.Name}");
        public void OnBeginDrag(Gesture gesture) { }
        public void OnDrag(Gesture gesture) { }
        public void OnEndDrag(Gesture gesture) { }
        public void OnDrop(Gesture gesture) => taken.Add($"drop {Object.Name}");

        public bool OnWheel(Vector2 steps)
        {
            taken.Add($"wheel {Object.Name}");
            // True tells the caller that the wheel has been used.
            return true;
        }
    }

    /// <summary>
    /// Takes each key but Escape, like a field that is being written in.
    /// </summary>
    private sealed class Typing : Component, IKeyTarget
    {
        public bool OnKey(KeyEvent key) => key.Key is not Key.Escape;
    }
}
