/*
 * Steers an actor along the trails of a tracker. Each Update first decides whether to end, then
 * takes the direction that the trails give at the actor's position and passes it through
 * ComputeDirectedMotion and ApplyMotion of the base class. The job ends when the tracker is done,
 * when a need gets in the way or when the target is reached.
 */
using Halvorn.Core.Entities;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Motion;
using Halvorn.Fennic.Motion.Navigation.Tracking;

namespace Halvorn.Fennic.Features.Animals.Behaviours;

/// <summary>Runs after what somebody has laid trails to: food, a toy, the player's finger.</summary>
public class FollowTrailsJob(TrailsTracker tracker, AbstractMotionModule motion) : DirectedMotionJob(motion)
{
    private bool done;

    protected override float Pace => 1.8f;

    /// <summary>An animal that needs something has no mind for it, unless the player is just seeing to that.</summary>
    public static bool MayFollow(AnimalDataProvider animal) => animal.OverrideNeedBehaviour || !animal.Data.AnyNeedActive();

    public override void Start(GameEntity entity, IAgentController controller, Frustum? planes)
    {
        base.Start(entity, controller, planes);
        // A job that is started again would otherwise end at once on the result of its last run.
        done = false;
        controller.AAC.SetVisualState(AgentModule.STATE_DEFAULT, force: true);
    }

    public override bool IsDone(GameEntity entity, IAgentController controller) => DoneForced || done;

    public override void Update(GameEntity entity, IAgentController controller, float dtime)
    {
        // An owner without AnimalDataProvider has no needs to check, so only the tracker can stop
        // it here.
        done = tracker.IsDone || entity.GetModule<AnimalDataProvider>() is { } animal && !MayFollow(animal);
        // While there are no trails, the job neither steers nor ends, but looks again at the next
        // update.
        if (done || tracker.Trails is not { } trails) return;
        var way = TrailsTracker.Normalized(trails, Motion.Position);
        // A direction of almost zero counts as arrival.
        if (way.IsAlmostZero)
        {
            done = true;
            tracker.ActorReachedTrackTarget(Motion);
            return;
        }
        ComputeDirectedMotion(way);
        FocusPosition = tracker.Target?.Snap(Motion.Position) ?? FocusPosition;
        ApplyMotion();
    }

    public override string PrintDebugInfo() => $"{base.PrintDebugInfo()} Done: {done}";
}
