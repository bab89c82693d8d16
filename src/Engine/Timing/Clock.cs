namespace Halvorn.Engine.Timing;

/// <summary>
/// The time of the game, constant within a frame. It reads a time source, which a test can drive and a server beside it can share.
/// </summary>
public sealed class Clock(TimeProvider source)
{
    /// <summary>After a long halt, game time goes on by this much only.</summary>
    private const double LongestFrame = 1.0 / 3;

    private readonly long start = source.GetTimestamp();
    private double scale = 1, lastReal;

    public Clock() : this(TimeProvider.System) { }

    public TimeProvider Source => source;

    /// <summary>Seconds of game time since the start.</summary>
    public double Time { get; private set; }

    /// <summary>Seconds of game time that the last frame took.</summary>
    public float Delta { get; private set; }

    /// <summary>Seconds of real time that the last frame took.</summary>
    public float RealDelta { get; private set; }

    /// <summary>An even measure of what a frame takes at present, in real seconds.</summary>
    public float SmoothDelta { get; private set; }

    /// <summary>Seconds of real time since the start; goes on within a frame.</summary>
    public double RealTime => source.GetElapsedTime(start).TotalSeconds;

    /// <summary>Frames since the start.</summary>
    public long Frame { get; private set; }

    /// <summary>How fast game time goes; 0 halts it.</summary>
    public double Scale
    {
        get => scale;
        set => scale = Math.Max(0, value);
    }

    /// <summary>
    /// Frames take as long as they need for all that waits for them, and for the work of other threads. So a run can be repeated on
    /// any machine.
    /// </summary>
    public bool Steady { get; set; }

    public DateTime UtcNow => source.GetUtcNow().UtcDateTime;

    /// <summary>Begins the next frame.</summary>
    public void Advance()
    {
        var now = RealTime;
        RealDelta = (float)(now - lastReal);
        lastReal = now;
        var passed = Math.Min(RealDelta, LongestFrame) * scale;
        Time += passed;
        Delta = (float)passed;
        SmoothDelta = Frame == 0 ? RealDelta : SmoothDelta + (RealDelta - SmoothDelta) * 0.1f;
        Frame++;
    }
}
