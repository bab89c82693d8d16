using Halvorn.Core.Service;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Motion;
using Halvorn.Fennic.Motion.Animators;
using Halvorn.Fennic.Motion.Geometry;
using Halvorn.Fennic.Motion.Stages;
using Halvorn.Fennic.Park.Instances;
using FollowPathJob = Halvorn.Fennic.Features.Animals.Behaviours.FollowPathJob;

namespace Halvorn.Fennic.Features.Animals;

/// <summary>
/// Moves an animal, or somebody who works among them, as it wants to and as it is pushed. An animal for which its enclosure has no free
/// place waits where it is.
/// </summary>
public class AnimalMotionModule(IStageManager stageManager) : AbstractMotionModule(stageManager), IAnimalAnimatorStateProvider, IDisposable
{
    private AnimalAnimatorState intrinsic, extrinsic;
    private bool currentPositionIsInvalid;
    private FollowPathJob? stroll;

    /// <summary>It is out of sight, or its stage doesn't run.</summary>
    public virtual bool Cull { get => field || Stage is not { Running: true }; set; }

    /// <summary>How much it likes to walk, from 0 to 1.</summary>
    public float MoveChance { get; set; } = 0.5f;

    private EnclosureContainerModule? Container => EnclosureEntity?.GetModule<EnclosureContainerModule>();

    public virtual AnimalAnimatorState GetActorAnimatorState() => AnimalAnimatorState.Merge(intrinsic, extrinsic);

    public override void Override(Vector2D move, float direction, float velocity, bool force) =>
        intrinsic = new(move, velocity, force ? 1 : 0, direction);

    /// <summary>A push from behind turns one that is on its way. Any other makes it step aside, the more so the harder it is.</summary>
    public override void FollowExternalPush(Vector2D velocity)
    {
        var local = WorldToLocal(velocity);
        var move = CgMath.SaturateSigned(local * External2Walk);
        extrinsic = Progressive && local.Y >= 0.5f
            ? new(move, Direction: CgMath.SaturateSigned(Angle.ConeAngleRadian(RootDirection, velocity)))
            : new(move, Force: CgMath.Smoothstep(0.5f, 1.5f, External2Walk * velocity.Length));
    }

    public override void ClearIntrinsic() => intrinsic = AnimalAnimatorState.Neutral;
    public override void ClearExtrinsic() => extrinsic = AnimalAnimatorState.Neutral;

    /// <summary>A walk to anywhere on its stage. It is always the same job, so ask for it only when the last one is over.</summary>
    public IBehaviourJob Stroll(Stage stage) => (stroll = stroll?.Stage == stage ? stroll : new(this, stage)).Again();

    /// <summary>Ends its waiting, if there is room by now.</summary>
    public void TryMoveToValidPosition()
    {
        if (Container is not { } container || !container.TryGetValidAnimalPosition(Owner, out var centre)) return;
        currentPositionIsInvalid = false;
        MoveToPosition(centre);
    }

    public virtual void Dispose() => RemoveActor();

    internal void Adopt(AnimalMotion config)
    {
        (External2Walk, AheadDistance, StopDistance) = (config.External2Walk, config.AheadDistance, config.StopDistance);
        Reach = config.Reach;
        (InnerRadius, OuterRadius, Mass, MoveChance) = (config.InnerRadius, config.OuterRadius, config.Mass, config.MoveChance);
    }

    protected override void LoadMotionConfig(SceneObject model)
    {
        if (model.FindBelow<AnimalMotion>(hidden: true) is { } config) Adopt(config);
    }

    protected override bool ShouldCalculateReposition()
    {
        if (!base.ShouldCalculateReposition()) return false;
        if (Owner.GetModule<AnimalDataProvider>() is not { Data.IsCurrentPositionInvalid: true }) return true;
        currentPositionIsInvalid = true;
        OnPositionChanged();
        return false;
    }

    protected override Vector2D CalculateNewPosition()
    {
        if (Container is not { } container) return Vector2D.Zero;
        currentPositionIsInvalid = !container.TryGetAnimalPosition(Owner, out var centre);
        return centre;
    }

    protected override void OnPositionChanged()
    {
        if (Owner.GetModule<AnimalDataProvider>() is not { } animal) return;
        // It may have come to a part of the enclosure where nobody was.
        if (Stage?.NavGrid.Sample(Position).ReachedBySeeds == 0) EnclosureEntity!.GetModule<EnclosureStageModule>()!.UpdateNavSeeds();
        animal.Data.IsCurrentPositionInvalid = currentPositionIsInvalid;
        if (currentPositionIsInvalid && Owner.GetModule<AgentModule>() is { } agent && !agent.ContainsJob<WaitOnPositionJob>())
            agent.AddBehaviourJob(new WaitOnPositionJob(), cancelCurrentJob: true);
        if (ServiceLocator.GetService<IInstanceManager>().IsOwn) base.OnPositionChanged();
    }

    protected override void PlacementStarted()
    {
        ClearIntrinsic();
        ClearExtrinsic();
    }
}
