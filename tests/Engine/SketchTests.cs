/*
 * Checks the sketch panels by playing against an offscreen host with a simulated pointer and
 * keyboard. The constructor hooks Write to the Writing event, and Write describes the same panel
 * on each call and stores what the controls report in the fields. The tests click at fixed places
 * and then read those fields, so the order and heights of the controls in Write and the
 * coordinates in the tests belong together.
 */
using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Input;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Sketching;
using Halvorn.Engine.Timing;

namespace Halvorn.Tests.Engine;

public sealed class SketchTests : IDisposable
{
    private readonly Host host;
    private readonly DrivenPlayer player;
    private string text = "";
    private int presses, held, line;

    public SketchTests()
    {
        var time = new DrivenTime(DateTimeOffset.UnixEpoch);
        host = new Host("Test", time: time, offscreen: true);
        player = new DrivenPlayer(host, time);
        host.World.System<Sketches>().Writing += Write;
        player.Wait(0.1);
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void Whoever_writes_a_thing_learns_what_was_done_to_it()
    {
        var seen = new List<Key>();
        // This notes the keys that the game sees. Only the W after Enter may arrive, since the
        // field keeps the earlier keys to itself.
        host.World.Create("game").Add(new EachFrame(() => seen.AddRange(Enum.GetValues<Key>().Where(host.World.System<InputState>().Pressed))));
        player.Click(At(20, 20));
        player.Hold(At(20, 56), 0.2);
        Assert.Equal((1, 7), (presses, held));

        player.Click(At(20, 96));
        player.Type("Wolfs");
        player.Press(Key.Backspace);
        player.Press(Key.Enter);
        player.Press(Key.W);
        Assert.Equal("Wolf", text);
        Assert.Equal([Key.W], seen);

        // The third button of the list, after the wheel has moved it up.
        player.Turn(At(20, 150), -1);
        player.Click(At(20, 150));
        Assert.Equal(2, line);
    }

    [Fact]
    public void A_panel_keeps_the_pointer_from_what_is_behind_it()
    {
        // The button behind fills the whole canvas, so a click that the panel lets through would
        // be counted. The click at x = 600 lies beside the panel and must reach it.
        var behind = host.World.Create("canvas").Add<CanvasRoot>().Object.Create("button").Add(new Element { Size = new(1280, 720) }).Object.Add<Counter>();
        player.Click(At(20, 20));
        Assert.Equal((1, 0), (presses, behind.Clicks));
        player.Click(At(600, 20));
        Assert.Equal((1, 1), (presses, behind.Clicks));
    }

    /// <summary>
    /// Tests count y from the top, the pointer counts it from the bottom of 720 rows: 20 becomes
    /// 699.
    /// </summary>
    private static Vector2 At(float x, float y) => new(x, 719 - y);

    private void Write(Sketch sketch)
    {
        using (sketch.Panel(0, 0, 300))
        {
            if (sketch.Button("Press")) presses++;
            if (sketch.HeldButton("Hold")) held++;
            // The field keeps no text for the caller: what it returns must be passed in again at
            // the next writing.
            text = sketch.Field(text);
            using (sketch.Scroll(60))
                for (var i = 0; i < 9; i++)
                    if (sketch.Button($"Line {i}")) line = i;
        }
    }

    private sealed class Counter : Component, IClickTarget
    {
        public int Clicks { get; private set; }

        public void OnClick(Gesture gesture) => Clicks++;
    }
}
