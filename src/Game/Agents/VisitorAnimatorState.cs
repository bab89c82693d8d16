namespace Halvorn.Fennic.Agents;

/// <summary>How somebody walks on the paths.</summary>
/// <param name="Velocity">0 stands, 1 walks.</param>
/// <param name="Direction">1 turns to the right, -1 to the left.</param>
public readonly record struct VisitorAnimatorState(float Velocity, float Direction, VisualState State)
{
    public static VisitorAnimatorState Neutral => new(0, 0, VisualState.Motion);
    public static VisitorAnimatorState Animate => new(0, 0, VisualState.Animation);

    /// <param name="agility">The share of the difference that is made up in a second.</param>
    public static VisitorAnimatorState Towards(VisitorAnimatorState current, VisitorAnimatorState target, float agility, float dt)
    {
        var share = Math.Min(agility * dt, 1);
        return new(
            float.Lerp(current.Velocity, target.Velocity, share), float.Lerp(current.Direction, target.Direction, share),
            VisualState.Motion);
    }
}
