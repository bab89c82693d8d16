/*
 * Queues a state change when an animal's mood and its animation disagree: into "sad" when the mood
 * is Sad and that state isn't playing, back to the default state when the mood is Default and
 * "sad" still is.
 */
using Halvorn.Core.Entities;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Jobs;

namespace Halvorn.Fennic.Features.Animals.Behaviours;

/// <summary>Lets an animal look as it feels.</summary>
public class AnimalStateAwareBehaviour(AnimalDataProvider animalData, AnimationModule animationModule) : IAgentBehaviour
{
    private const string Sad = "sad";

    public void FillQueue(Queue<IBehaviourJob> animationJobs, GameEntity owner, float timePassed, IAgentController ctrl)
    {
        if (animalData.OverrideNeedBehaviour) return;
        // Without a controller this is false, so a sad animal still gets its job, but nothing is
        // queued to cheer it up.
        var looksSad = animationModule.Controller?.CurrentStateName == Sad;
        if (animalData.AnimalMood == AnimalDataProvider.MoodState.Sad && !looksSad) animationJobs.Enqueue(new ChangeStateJob(Sad));
        else if (animalData.AnimalMood == AnimalDataProvider.MoodState.Default && looksSad)
            animationJobs.Enqueue(new ChangeStateJob(AgentModule.STATE_DEFAULT));
    }
}
