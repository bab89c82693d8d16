using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Jobs;
using Halvorn.Fennic.Motion.Navigation.Tracking;

namespace Halvorn.Fennic.Features.Animals.Behaviours;

/// <summary>Lets an animal follow the trails that are laid in its enclosure.</summary>
public class AnimalFollowTrailsBehaviour(AnimalDataProvider animalData, AnimalMotionModule animalMotion) : IAgentBehaviour
{
    /// <summary>Where a trail is this faint, the animal is as good as there.</summary>
    private const float Faint = 0.005f;

    public void FillQueue(Queue<IBehaviourJob> animationJobs, GameEntity owner, float timePassed, IAgentController ctrl)
    {
        if (!FollowTrailsJob.MayFollow(animalData)) return;
        if (animalMotion.Stage?.GetTrackerOfType<TrailsTracker>() is not { Trails: { } trails } tracker) return;
        if (TrailsTracker.Raw(trails, animalMotion.Position).Length > Faint)
            animationJobs.Enqueue(new FollowTrailsJob(tracker, animalMotion));
    }
}
