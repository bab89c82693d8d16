/*
 * Fills an empty job queue with a stroll and an idle by turns, as long as the animal has a stage,
 * no active need and the default animation state.
 */
using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Jobs;

namespace Halvorn.Fennic.Features.Animals.Behaviours;

/// <summary>Lets an animal that needs nothing walk and idle by turns.</summary>
/// <param name="moveEnabled">It walks first.</param>
public class AnimalStrollBehaviour(AnimalDataProvider animalData, AnimalMotionModule animalMotion, bool moveEnabled) : IAgentBehaviour
{
    private readonly PlayIdleJob idle = new("idle");

    public void FillQueue(Queue<IBehaviourJob> animationJobs, GameEntity owner, float timePassed, IAgentController ctrl)
    {
        if (animationJobs.Count > 0 || animalMotion.Stage is not { } stage || animalData.Data.AnyNeedActive()) return;
        if (ctrl.AAC.CurrentStateName != AgentModule.STATE_DEFAULT) return;
        animationJobs.Enqueue(moveEnabled ? animalMotion.Stroll(stage) : idle.Again());
        // Flips only after a job was queued, so a call that returned early doesn't cost a turn:
        // starting with true gives stroll, idle, stroll.
        moveEnabled = !moveEnabled;
    }
}
