namespace Halvorn.Engine.Timing;

/// <summary>What a routine yields to be resumed later. Yielding null resumes it in the next frame.</summary>
public abstract class Wait
{
    /// <summary>Resumes once the frame has been drawn, before it is shown.</summary>
    public static readonly Wait EndOfFrame = new Moment();

    /// <summary>Resumes after the next fixed step.</summary>
    public static readonly Wait FixedStep = new Moment();

    /// <summary>Waits for game time, which a pause halts.</summary>
    public static Wait Seconds(double seconds) => new Span(seconds, Real: false);

    public static Wait RealSeconds(double seconds) => new Span(seconds, Real: true);

    /// <summary>Asks once a frame.</summary>
    public static Wait Until(Func<bool> condition) => new Condition(condition);

    internal sealed class Moment : Wait;

    internal sealed class Span(double seconds, bool Real) : Wait
    {
        public double EndsAt(Clock clock) => seconds + Now(clock);
        public double Now(Clock clock) => Real ? clock.RealTime : clock.Time;
    }

    /// <summary>Who yields one of its own kind can ask it for more when the routine goes on.</summary>
    public class Condition(Func<bool> condition) : Wait
    {
        internal bool Holds => condition();
    }
}
