/*
 * Drives an enumerator step by step. Routines calls Resume with a moment of the frame or null, Due
 * checks whether what was last yielded has come about, and the loop then runs on until there is
 * something new to wait for. A yielded enumerator goes on top of the stack and runs to its end
 * before the one below continues. Finishing, failing and Stop all lead to Done and to disposing
 * what is left.
 */
using System.Collections;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;

namespace Halvorn.Engine.Timing;

/// <summary>Work that goes on over several frames. Started by <see cref="Routines"/>.</summary>
public sealed class Routine
{
    private readonly Stack<IEnumerator> steps = [];
    private Wait? wait;
    private Routine? other;
    /// <summary>
    /// Counts only for a span, in that span's own clock: 2 seconds asked for at 5 are due at 7.
    /// </summary>
    private double due;
    private bool inside;

    internal Routine(IEnumerator steps, object? host)
    {
        this.steps.Push(steps);
        Host = host;
    }

    public bool Done { get; private set; }

    internal object? Host { get; }

    public void Stop()
    {
        if (Done) return;
        Done = true;
        // A routine that stops itself is still in its step: its last lines run when that returns.
        if (!inside) Leave();
    }

    internal void Resume(Clock clock, Wait? moment)
    {
        if (Done || !Due(clock, moment)) return;
        (wait, other) = (null, null);
        inside = true;
        try
        {
            // Entering or leaving a nested enumerator goes straight on, so neither costs a frame.
            while (!Done && steps.TryPeek(out var current))
            {
                if (!current.MoveNext())
                {
                    (steps.Pop() as IDisposable)?.Dispose();
                    continue;
                }
                if (current.Current is IEnumerator nested)
                {
                    steps.Push(nested);
                    continue;
                }
                WaitFor(current.Current, clock);
                return;
            }
        }
        catch (Exception error)
        {
            Done = true;
            Log.Exception(error);
        }
        finally
        {
            inside = false;
            if (Done || steps.Count == 0)
            {
                Done = true;
                Leave();
            }
        }
    }

    private bool Due(Clock clock, Wait? moment)
    {
        // Both moments share one type, so the instance decides. The next line keeps routines with
        // other waits out of the passes for a moment.
        if (wait is Wait.Moment) return wait == moment;
        if (moment is not null) return false;
        if (other is not null) return other.Done;
        return wait switch
        {
            Wait.Span span => span.Now(clock) >= due,
            Wait.Condition condition => Holds(condition),
            _ => true,
        };
    }

    private bool Holds(Wait.Condition condition)
    {
        // Due runs before the try in Resume, so a failing condition is caught here and ends the
        // routine.
        try { return condition.Holds; }
        catch (Exception error)
        {
            Log.Exception(error);
            Stop();
            return false;
        }
    }

    private void WaitFor(object? yielded, Clock clock)
    {
        switch (yielded)
        {
            case null: break;
            case Wait asked:
                wait = asked;
                if (asked is Wait.Span span) due = span.EndsAt(clock);
                break;
            case Routine routine: other = routine; break;
            default: throw new InvalidOperationException($"A routine can't wait for a {yielded.GetType().Name}.");
        }
    }

    /// <summary>
    /// Goes from the innermost outwards, popping each before its disposal, so a second call finds
    /// nothing left.
    /// </summary>
    private void Leave()
    {
        // What they clean up on leaving may fail as well, and whoever stops them is not to suffer from it.
        while (steps.TryPop(out var left))
            if (left is IDisposable ended) World.Guard(static ended => ended.Dispose(), ended);
    }
}
