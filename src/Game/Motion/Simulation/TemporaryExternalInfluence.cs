/*
 * Adds up the time of the steps and raises an event in the step that carries it past the duration.
 */
namespace Halvorn.Fennic.Motion.Simulation;

/// <summary>A field of force that lasts for a while.</summary>
public abstract class TemporaryExternalInfluence(float duration) : ExternalInfluence
{
    public delegate void TemporaryInfluenceCompleteHandler(TemporaryExternalInfluence influence);

    public event TemporaryInfluenceCompleteHandler? Completed;

    public float Time { get; set; }
    public float Duration { get; set; } = duration;
    /// <summary>
    /// Goes above 1 in the last step: at time 1.02 of duration 1 it is 1.02.
    /// </summary>
    public float Progress => MathF.Max(Time, 0) / Duration;
    public override bool IsDone => Time > Duration;

    public override void Update(float dt)
    {
        var wasDone = IsDone;
        Time += dt;
        if (!wasDone && IsDone) Completed?.Invoke(this);
    }
}
