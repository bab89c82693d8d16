using System.Numerics;
using Halvorn.Engine.Device;
using Halvorn.Engine.Input;
using Halvorn.Engine.Timing;

namespace Halvorn.Engine.Hosting;

/// <summary>
/// Plays in place of a person: points, drags, types and waits, frame by frame on a driven clock. Positions are pixels from the lower left
/// corner of the window.
/// </summary>
public sealed class DrivenPlayer(Host host, DrivenTime time)
{
    /// <summary>Seconds after which a wait may well be one for other threads. Until then the game goes on beside them.</summary>
    private const double Moment = 3;

    private readonly Action frame = () => host.Frame();
    private readonly InputState input = host.World.System<InputState>();
    private readonly Lifecycle lifecycle = host.World.System<Lifecycle>();
    private readonly Http http = host.World.System<Http>();

    /// <summary>In seconds. With longer frames he plays on a slow machine, and a long game is over sooner.</summary>
    public double FrameLength { get; init; } = 1.0 / 30;

    /// <summary>How many real seconds the clock stands still for an answer of a server. A busy machine needs many.</summary>
    public double Patience { get; set; } = 180;

    /// <summary>Lets time pass, one frame at least.</summary>
    public void Wait(double seconds = 0)
    {
        for (var frames = Math.Max(1, Math.Round(seconds / FrameLength)); frames > 0; frames--)
        {
            time.Advance(FrameLength);
            // The clock must not run ahead of servers.
            http.WaitForAnswers(Patience);
            if (host.World.Clock.Steady) Chores.RestDuring(frame);
            else frame();
        }
    }

    /// <returns>Whether it came true in time.</returns>
    public bool WaitUntil(Func<bool> condition, double seconds = 10)
    {
        for (var frame = 0; !condition(); frame++)
        {
            if (frame >= seconds / FrameLength) return false;
            if (frame * FrameLength >= Math.Min(Moment, seconds / 2)) Chores.WaitForAll();
            Wait();
        }
        return true;
    }

    public void Point(Vector2 at) => Do(new PointerEvent(0, PointerPhase.Move, at));

    public void Down(Vector2 at, PointerButton button = PointerButton.Left) => Do(new PointerEvent(0, PointerPhase.Down, at, button));

    public void Up(Vector2 at, PointerButton button = PointerButton.Left) => Do(new PointerEvent(0, PointerPhase.Up, at, button));

    public void Click(Vector2 at, PointerButton button = PointerButton.Left)
    {
        Point(at);
        Hold(at, 0, button);
    }

    /// <summary>Presses a button, keeps it down and lets it go.</summary>
    public void Hold(Vector2 at, double seconds, PointerButton button = PointerButton.Left)
    {
        Down(at, button);
        if (seconds > 0) Wait(seconds);
        Up(at, button);
    }

    public void Drag(Vector2 from, Vector2 to, double seconds = 0.3, PointerButton button = PointerButton.Left)
    {
        Point(from);
        Down(from, button);
        var steps = (int)Math.Max(1, seconds / FrameLength);
        for (var step = 1; step <= steps; step++) Point(Vector2.Lerp(from, to, (float)step / steps));
        Up(to, button);
    }

    /// <param name="steps">Notches away from the player.</param>
    public void Turn(Vector2 at, float steps)
    {
        Point(at);
        Do(new WheelEvent(at, new(0, steps)));
    }

    /// <summary>Puts fingers on the screen, moves each one in a line, and lifts them together.</summary>
    public void Touch(double seconds, params ReadOnlySpan<(Vector2 From, Vector2 To)> fingers)
    {
        for (var finger = 0; finger < fingers.Length; finger++) input.Post(new PointerEvent(finger + 1, PointerPhase.Down, fingers[finger].From));
        Wait();
        var steps = (int)Math.Max(1, seconds / FrameLength);
        for (var step = 1; step <= steps; step++)
        {
            for (var finger = 0; finger < fingers.Length; finger++)
            {
                var at = Vector2.Lerp(fingers[finger].From, fingers[finger].To, (float)step / steps);
                input.Post(new PointerEvent(finger + 1, PointerPhase.Move, at));
            }
            Wait();
        }
        for (var finger = 0; finger < fingers.Length; finger++) input.Post(new PointerEvent(finger + 1, PointerPhase.Up, fingers[finger].To));
        Wait();
    }

    public void Press(Key key, Modifiers modifiers = Modifiers.None)
    {
        Do(new KeyEvent(key, Down: true, Modifiers: modifiers));
        Do(new KeyEvent(key, Down: false, Modifiers: modifiers));
    }

    /// <summary>Keeps a key down for as long as something is true.</summary>
    public void Keep(Key key, Func<bool> during, double seconds = 10)
    {
        Do(new KeyEvent(key, Down: true));
        WaitUntil(() => !during(), seconds);
        Do(new KeyEvent(key, Down: false));
    }

    public void Type(string text) => Do(new TextEvent(text));

    /// <summary>Turns to another window.</summary>
    /// <param name="minimise">And puts this one away.</param>
    public void LookAway(bool minimise = false)
    {
        lifecycle.Focus(false);
        if (minimise) lifecycle.Pause(true);
        Wait();
    }

    public void ComeBack()
    {
        lifecycle.Pause(false);
        lifecycle.Focus(true);
        Wait();
    }

    private void Do(InputEvent done)
    {
        input.Post(done);
        Wait();
    }
}
