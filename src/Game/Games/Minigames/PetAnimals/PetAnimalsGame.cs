/*
 * Runs the petting game on the animals that the base class chooses, each of which gets an
 * AnimalPetModule. A fulfilled Pet_Rehab need leads to OnPetted, which closes the job and
 * publishes the PetAnimalMessage that is counted. Acceleration publishes the same need message for
 * each open job, so both ways end in the same handler.
 */
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Animals.Petting;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Games.Minigames.PetAnimals;

/// <summary>Animals feel lonely, and the player pets them.</summary>
public class PetAnimalsGame(IMessageBus bus, IInstanceManager instanceManager, ICoroutineStarter routines)
    : ResidentGame(bus, instanceManager, routines, NeedType.Care)
{
    public override MinigameType Type => MinigameType.PetAnimals;

    protected override void OnStart()
    {
        base.OnStart();
        CountJobs<PetAnimalMessage>();
        // The module marks an open job: animals without it are not part of the game or are already
        // done.
        AddSubscriptionForCleanup(Bus.Subscribe<AnimalNeedFulfilledMessage>(
            OnPetted, message => message.NeedType == NeedType.Pet_Rehab && message.Animal.Owner.HasModule<AnimalPetModule>()));
    }

    protected override void Prepare(AnimalDataProvider animal) => animal.Owner.AddModule(new AnimalPetModule(
        animal, Bus, ServiceLocator.GetService<IInputManager>(), animal.Owner.GetModule<PinModule>()!));

    protected override void OnAccelerateConfirmed()
    {
        foreach (var animal in Animals)
            if (animal.Owner is { Disposed: false } owner && owner.HasModule<AnimalPetModule>())
                Bus.Publish(new AnimalNeedFulfilledMessage(this, animal, NeedType.Pet_Rehab));
    }

    private void OnPetted(AnimalNeedFulfilledMessage message)
    {
        // Removed before anything is published, so that a repeated need message no longer passes
        // the filter and the job counts once.
        message.Animal.Owner.RemoveModules<AnimalPetModule>();
        Satisfy(message.Animal);
        Bus.Publish(new PetAnimalMessage(this, message.WorldPosition, message.Animal));
    }
}
