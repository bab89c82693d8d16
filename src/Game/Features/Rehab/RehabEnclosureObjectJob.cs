using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Motion;
using Halvorn.Fennic.Motion.Stages;

namespace Halvorn.Fennic.Features.Rehab;

/// <summary>
/// Walks a keeper of the Animal Hospital to a trough, toy or bath, which she makes ready again and whose experience she takes along. Both
/// are taken from now until that is over, however it ends.
/// </summary>
public class RehabEnclosureObjectJob : Animals.Behaviours.FollowPathJob
{
    private readonly EnclosureObjectChargeModule targetObject;
    private readonly GameEntity thing;
    private readonly Cell place;
    private readonly EmployeeDataProvider employee;

    public RehabEnclosureObjectJob(EnclosureObjectChargeModule targetObject, AbstractMotionModule motion, Stage stage) : base(motion, stage)
    {
        (this.targetObject, thing, place) = (targetObject, targetObject.Owner, targetObject.Owner.Spatial.Cell);
        employee = motion.Owner.GetModule<EmployeeDataProvider>()!;
        var area = thing.Spatial.OccupiedCells.Bounds;
        TargetPosition = new(area.X + area.Width / 2f, area.Y + area.Height / 2f);
        // It is in her way, so she gets no nearer to its middle than to its corner.
        DistanceToGoal = new Vector2(area.Width, area.Height).Length() / 2 + motion.OuterRadius;
        employee.IsBusy = true;
        targetObject.Occupy();
        OnRelease = LetGo;
    }

    /// <summary>There is none where it stood before the player moved it: she sets out for it anew.</summary>
    private bool HasWork => !thing.Disposed && thing.Spatial.Cell == place && (targetObject.Charges < 1 || targetObject.Xp > 0);

    public override void Update(GameEntity entity, IAgentController controller, float dtime)
    {
        base.Update(entity, controller, dtime);
        if (!HasWork) DoneForced = true;
    }

    public override void Stop(GameEntity entity, IAgentController controller)
    {
        base.Stop(entity, controller);
        if (DoneForced || !HasWork || TargetPosition.Distance(Motion.RootPosition) >= DistanceToGoal) return;

        var agent = entity.GetModule<AgentModule>()!;
        var middle = new Vector3(TargetPosition.X, 0, TargetPosition.Y);
        agent.AddBehaviourJob(new SpecialAnimationJob("repair_idle", OnIdleAnimationDone, lookAtTarget: middle, crossFade: true));
        OnRelease = null;
        agent.ReleaseAfterJobs(LetGo);
    }

    /// <summary>Where she can't get to it, she gives up.</summary>
    protected override void DetermineTargetPosition(IAgentController controller)
    {
        if (Stage.NodeNear(TargetPosition) is not { } there || there.ReachedBySeeds != Stage.NodeNear(Motion.RootPosition)?.ReachedBySeeds)
            DoneForced = true;
    }

    private void OnIdleAnimationDone()
    {
        if (!HasWork || employee.Owner?.GetModule<IZookeeperWork>() is not { } work) return;
        if (targetObject.Charges < 1) work.Recharge(targetObject);
        if (targetObject.Xp > 0) work.CollectXp(targetObject);
    }

    private void LetGo()
    {
        targetObject.DeOccupy();
        employee.IsBusy = false;
    }
}
