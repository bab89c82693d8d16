using System.Numerics;

namespace Halvorn.Engine.Animation;

/// <summary>
/// Takes the steps that a figure needs to go where it is driven: it mixes standing, walking and running, keeps their feet in step, and says
/// how far the figure has come.
/// </summary>
internal sealed class Walker(Skeleton skeleton)
{
    /// <summary>Below this velocity steps get smaller, above it they get quicker.</summary>
    private const float FullStep = 0.45f;

    private const float Softness = 7;

    /// <summary>Seconds in which one gait goes over into another: a bird takes off, a seal leaves the water.</summary>
    private const float ChangeTime = 0.35f;

    private Gait? current, former;
    private float changed = 1;
    private float idle = Dice.Shared.NextSingle(), step = Dice.Shared.NextSingle(), stepping, running;

    /// <summary>The way of the last frame in the space of the model, and how far it has turned, in degrees.</summary>
    public Vector3 Gone { get; private set; }
    public float Turned { get; private set; }

    public void Advance(float seconds, Gait gait, in Drive drive, float shuffle)
    {
        if (!ReferenceEquals(gait, current)) (former, current, changed) = (current, gait, current is null ? 1 : 0);
        changed = Math.Min(changed + seconds / ChangeTime, 1);

        var pace = Math.Clamp(float.Lerp(drive.Velocity, drive.Move.Length(), drive.Force), 0, 2);
        // Whoever turns on the spot steps as well.
        var effort = Math.Max(pace, Math.Max(Math.Abs(drive.Direction), shuffle) * 0.6f);
        var soft = 1 - MathF.Exp(-Softness * seconds);
        stepping += (Math.Clamp(effort / FullStep, 0, 1) - stepping) * soft;
        running += ((gait.Run is null ? 0 : Math.Clamp(pace - 1, 0, 1)) - running) * soft;

        var tempo = skeleton.Tempo * seconds;
        idle = (idle + tempo / gait.Idle.Seconds) % 1;
        var round = float.Lerp(gait.Walk.Seconds, (gait.Run ?? gait.Walk).Seconds, running);
        var quickness = gait.Run is null ? Math.Max(effort, FullStep) : Math.Clamp(effort, FullStep, 1);
        var next = step + tempo * quickness / round;

        var ahead = gait.Walk.Frames.WayBetween(step, next).Y;
        if (gait.Run is { } run) ahead = float.Lerp(ahead, run.Frames.WayBetween(step, next).Y, running);
        // What is left of a push that has faded is too small to have a direction.
        var way = drive.Force > 0 && drive.Move.Length() is > 1e-6f and var length
            ? Vector2.Lerp(Vector2.UnitY, drive.Move / length, Math.Min(drive.Force, 1))
            : Vector2.UnitY;
        ahead *= skeleton.LegLength * stepping * (effort > 0 ? pace / effort : 0);
        Gone = new Vector3(way.X * ahead, drive.Rise * gait.RiseSpeed * seconds, way.Y * ahead);
        Turned = drive.Direction * gait.TurnSpeed * seconds;
        step = next % 1;
    }

    public void Mix(Posture posture, Gait gait)
    {
        if (changed < 1) Mix(posture, former!, 1);
        Mix(posture, gait, changed);
    }

    private void Mix(Posture posture, Gait gait, float share)
    {
        if (stepping < 0.99f) posture.Mix(gait.Idle, idle, share);
        posture.Mix(gait.Walk, step, (stepping < 0.99f ? stepping : 1) * share);
        if (gait.Run is { } run) posture.Mix(run, step, running * share);
    }
}
