using Halvorn.Core.Entities;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Motion;
using Halvorn.Fennic.Motion.Geometry;

namespace Halvorn.Fennic.Features.Animals.Behaviours;

/// <summary>Steers somebody over his stage. He slows down while he has to turn, and strides out once he faces his way.</summary>
public abstract class DirectedMotionJob(AbstractMotionModule motion) : BehaviourJob
{
    protected AbstractMotionModule Motion => motion;

    /// <summary>Where he wants to go, as long as he wants to: from 0 to 1.</summary>
    protected Vector2D Force { get; set; }

    /// <summary>How far to the right of his nose that is, in radians.</summary>
    protected float Torque { get; private set; }

    /// <summary>What he is heading for.</summary>
    protected Vector2D FocusPosition { get; set; }

    /// <summary>At full force: 1 walks, 2 runs.</summary>
    protected virtual float Pace => 1;

    public override void Start(GameEntity entity, IAgentController controller, Frustum? planes)
    {
        base.Start(entity, controller, planes);
        motion.Progressive = true;
    }

    public override void Stop(GameEntity entity, IAgentController controller)
    {
        motion.Progressive = false;
        motion.ClearIntrinsic();
    }

    public override string PrintDebugInfo() => $"Focus Position: {FocusPosition} Force: {Force} Torque: {Torque}";

    protected void ComputeDirectedMotion(Vector2D targetDirection)
    {
        if (targetDirection.IsZero) return;
        var (way, facing, velocity) = (targetDirection.Normalized(), motion.RootDirection, motion.Body.Velocity);
        var faces = CgMath.Saturate(facing.Dot(way) * 0.5f + 0.5f);
        var goes = velocity.Length == 0 ? 1 : CgMath.Saturate(MathF.Sqrt(Math.Abs(velocity.Normalized().Dot(way))) + 0.1f);
        (Force, Torque) = (way * (faces * goes), Angle.ConeAngleRadian(facing, way));
    }

    protected void ApplyMotion()
    {
        var strength = Force.Length;
        motion.Override(new Vector2D(0, strength), CgMath.SaturateSigned(Torque), strength * Pace, force: false);
        motion.UpdateCell();
    }
}
