/*
 * Runs the feeding on top of ResidentGame, to which it hands NeedType.Food. Prepare gives an
 * animal the module that can be fed. Its Feed publishes FriendAnimalFeededMessage, and OnJobDone
 * then removes the module, satisfies the animal and lets the base count the job.
 */
using Halvorn.Core.Messages;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Park.Instances;

namespace Halvorn.Fennic.Games.Minigames.FeedAnimals;

/// <summary>Animals are hungry, and the player brings them food.</summary>
public class FeedFriendAnimalsGame(IMessageBus bus, IInstanceManager instanceManager, ICoroutineStarter routines)
    : ResidentGame(bus, instanceManager, routines, NeedType.Food)
{
    public override MinigameType Type => MinigameType.FeedAnimals;

    protected override void OnStart()
    {
        base.OnStart();
        CountJobs<FriendAnimalFeededMessage>();
    }

    protected override void Prepare(AnimalDataProvider animal)
    {
        // The animal lives in the park and may already have this module, so it is added only where
        // it is missing.
        if (!animal.Owner.HasModule<EntityInteractionModule>()) animal.Owner.AddModule(new EntityInteractionModule());
        animal.Owner.AddModule(new FeedFriendAnimalModule(Bus));
    }

    /// <summary>It can't be fed twice.</summary>
    protected override void OnJobDone(MinigameJobMessage job)
    {
        job.Entity.RemoveModules<FeedFriendAnimalModule>();
        MinigameTarget.MakeUntouchable(job.Entity);
        Satisfy(job.Entity.GetModule<AnimalDataProvider>()!);
        base.OnJobDone(job);
    }

    protected override void OnAccelerateConfirmed()
    {
        // Animals already fed have lost their FeedFriendAnimalModule in OnJobDone, so the
        // conditional call passes them by.
        foreach (var animal in Animals)
            if (animal.Owner is { Disposed: false } owner) owner.GetModule<FeedFriendAnimalModule>()?.Feed();
    }
}
