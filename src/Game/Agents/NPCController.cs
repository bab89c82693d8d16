using System.Numerics;
using Halvorn.Core.Entities;
using Halvorn.Engine.Animation;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Rendering.Animation;

namespace Halvorn.Fennic.Agents;

/// <summary>Lets jobs animate and turn the figure on its object, be it a person or an animal.</summary>
public sealed class NPCController : Component, IAgentController
{
    /// <summary>The share of what is left of a turn that is made in a second.</summary>
    private const float TurnRate = 4.2f;

    /// <summary>Two rotations whose product is this large are within a degree of each other.</summary>
    private static readonly float Facing = MathF.Cos(float.DegreesToRadians(0.5f));

    private Quaternion? wanted;
    private Action? turned;

    public GameEntity Entity { get; set; } = null!;
    public bool Initialized { get; private set; }
    public AutoAnimationController AAC => field ??= Object.Find<AutoAnimationController>()!;
    public Animator Animator => field ??= Object.FindBelow<Animator>(hidden: true)!;

    /// <summary>The degrees that are left of a turn, positive to the right.</summary>
    public float TurnLeft => wanted is { } goal && Vector3.Transform(Vector3.UnitZ, Quaternion.Inverse(Transform.Rotation) * goal) is var to
        ? float.RadiansToDegrees(MathF.Atan2(to.X, to.Z)) : 0;

    public void PlaySpecialAnimation(string animationName, AnimationCompleteCallback? callback, bool immediately, bool crossFade) =>
        AAC.PlayAnimation(animationName, callback, immediately, crossFade);

    public void SetVisualState(string visualState, AnimationCompleteCallback? callback) => AAC.SetVisualState(visualState, callback);

    /// <summary>Its figures finish what they have begun.</summary>
    public void AbortCurrentAnimation(float fadeTime) { }

    public void LookAt(Vector3 target)
    {
        Transform.LookAt(Levelled(target));
        EndTurn();
    }

    public void LookAt(Vector3 target, Action? callback)
    {
        EndTurn();
        var now = Transform.LocalRotation;
        Transform.LookAt(Levelled(target));
        (wanted, turned) = (Transform.Rotation, callback);
        Transform.LocalRotation = now;
        Turn(0);
    }

    public void StopTurning() => (wanted, turned) = (null, null);

    protected override void OnStart() => Initialized = true;

    protected override void OnUpdate(float seconds) => Turn(seconds);

    private void Turn(float seconds)
    {
        if (wanted is not { } goal) return;
        var now = Transform.Rotation;
        var there = Math.Abs(Quaternion.Dot(now, goal)) >= Facing;
        Transform.Rotation = there ? goal : Quaternion.Normalize(Quaternion.Slerp(now, goal, Math.Min(seconds * TurnRate, 1)));
        if (there) EndTurn();
    }

    private void EndTurn()
    {
        var callback = turned;
        StopTurning();
        callback?.Invoke();
    }

    /// <summary>People stay upright, whatever they look at.</summary>
    private Vector3 Levelled(Vector3 target) =>
        Entity is { } who && (who.HasModule<VisitorMotionModule>() || who.HasModule<EmployeeDataProvider>())
            ? target with { Y = Transform.Position.Y } : target;
}
