namespace Halvorn.Engine.Animation;

/// <summary>How a figure gets about: on foot, in the water or in the air.</summary>
/// <param name="Run">Walks faster if it has none.</param>
/// <param name="TurnSpeed">Degrees a second at full turn.</param>
public sealed record Gait(Clip Idle, Clip Walk, Clip? Run = null, float TurnSpeed = 110)
{
    /// <summary>Cells a second that it rises or sinks at most.</summary>
    public float RiseSpeed { get; init; }
}
