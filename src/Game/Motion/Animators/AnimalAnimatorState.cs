using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Motion.Geometry;

namespace Halvorn.Fennic.Motion.Animators;

/// <summary>How an animal wants to move, or is made to.</summary>
/// <param name="Move">To its right and ahead.</param>
/// <param name="Velocity">0 stands, 1 walks, 2 runs.</param>
/// <param name="Force">From 0 to 1: how strongly it is pushed.</param>
/// <param name="Direction">1 turns to the right, -1 to the left.</param>
public readonly record struct AnimalAnimatorState(
    Vector2D Move = default, float Velocity = 0, float Force = 0, float Direction = 0, VisualState State = VisualState.Motion)
{
    public static readonly AnimalAnimatorState Neutral = default, Animate = new(State: VisualState.Animation);

    /// <summary>Each value covers a share of what is left of its way, so that nothing jumps.</summary>
    public AnimalAnimatorState Towards(AnimalAnimatorState target, float agility, float acceleration, float deceleration, float dt) => new(
        Towards(Move, target.Move, acceleration, dt),
        Towards(Velocity, target.Velocity, Velocity < target.Velocity ? acceleration : deceleration, dt),
        Towards(Force, target.Force, agility, dt),
        Towards(Direction, target.Direction, agility, dt));

    public static Vector2D Towards(Vector2D from, Vector2D to, float rate, float dt) =>
        CgMath.Towards(from, to, from.Distance(to) * rate * dt);

    public static float Towards(float from, float to, float rate, float dt) => CgMath.Towards(from, to, Math.Abs(to - from) * rate * dt);

    /// <summary>Of two wishes the stronger one wins, by as much as it is stronger.</summary>
    public static AnimalAnimatorState Merge(in AnimalAnimatorState first, in AnimalAnimatorState second) => new(
        CgMath.Lerp(first.Move, second.Move, ShareOfSecond(first.Move.Length, second.Move.Length)),
        Math.Max(first.Velocity, second.Velocity),
        Math.Max(first.Force, second.Force),
        CgMath.Lerp(first.Direction, second.Direction, ShareOfSecond(Math.Abs(first.Direction), Math.Abs(second.Direction))));

    public override string ToString() => $"Velocity: {Velocity}, Force: {Force}, Direction: {Direction}, Move: {Move}";

    private static float ShareOfSecond(float first, float second) => second / (first + second + 0.01f);
}
