using Halvorn.Core.Entities;

namespace Halvorn.Fennic.Agents;

/// <summary>Holds how the jobs of somebody on the paths want him to walk. His figure follows it softly.</summary>
public sealed class VisitorMotionModule(float scale) : IGameEntityModule
{
    private VisitorAnimatorState state = VisitorAnimatorState.Neutral;

    public GameEntity Owner { get; set; } = null!;

    /// <summary>How large people are drawn in this park.</summary>
    public float Scale => scale;

    /// <summary>How fast he walks beside others: some dawdle, some hurry.</summary>
    public float Pace { get; init; } = 1;

    public float Velocity => state.Velocity;

    public VisitorAnimatorState GetActorAnimatorState() => state;

    public void Override(float direction, float velocity) => state = state with { Direction = direction, Velocity = velocity };

    public void Stand() => Override(0, 0);
}
