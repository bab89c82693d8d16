using System.Numerics;
using Halvorn.Core.Entities;

namespace Halvorn.Fennic.Agents;

/// <summary>Holds how the jobs of somebody on the paths want him to walk. His figure follows it softly.</summary>
public sealed class VisitorMotionModule(float scale) : IGameEntityModule
{
    private VisitorAnimatorState state = VisitorAnimatorState.Neutral;

    public GameEntity Owner { get; set; } = null!;

    /// <summary>The measure of walking in this park: the larger it is, the farther from a place he counts as being there.</summary>
    public float Scale { get; } = scale;

    /// <summary>How large he is drawn, and so how much room he needs.</summary>
    public float Size { get; set; } = scale;

    /// <summary>How fast he walks beside others: some dawdle, some hurry.</summary>
    public float Pace { get; init; } = 1;

    /// <summary>The way that he wants to go, along x and z.</summary>
    public Vector2 Heading { get; set; }

    /// <summary>By so many radians to the right he had better leave that way, to get past somebody.</summary>
    public float Swerve { get; set; }

    /// <summary>In cells a second, along x and z: how he had better edge away from those who are too close.</summary>
    public Vector2 Sidestep { get; set; }

    public float Velocity => state.Velocity;

    public VisitorAnimatorState GetActorAnimatorState() => state;

    public void Override(float direction, float velocity) => state = state with { Direction = direction, Velocity = velocity };

    public void Stand() => Override(0, 0);
}
