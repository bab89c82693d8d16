/*
 * Puts an animal together by adding modules to its entity in a fixed order. Growth, pins,
 * animation, motion, agent and play come first and are there in any park. A first return then ends
 * the work for foreign parks, and a second one keeps the treatment modules for the player's own
 * rehab park. The data provider, the pin module, the motion module and the input manager are made
 * or fetched once and handed to the modules that need them, so each has to exist before its first
 * user is built.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Behaviours;
using Halvorn.Fennic.Features.Animals.Behaviours;
using Halvorn.Fennic.Features.Animals.Growth;
using Halvorn.Fennic.Features.Animals.Health;
using Halvorn.Fennic.Features.Animals.Petting;
using Halvorn.Fennic.Features.Animals.Placing;
using Halvorn.Fennic.Features.Needs.Feeding;
using Halvorn.Fennic.Features.Rehab;
using Halvorn.Fennic.Features.Rehab.Playing;
using Halvorn.Fennic.Features.Rehab.Remedies;
using Halvorn.Fennic.Features.Rehab.Washing;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Motion.Stages;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Pins;

namespace Halvorn.Fennic.Features.Animals;

/// <summary>Makes animals. Of two modules of a type the first one counts, so their order matters.</summary>
public class AnimalFactory(IMessageBus messageBus, ISoundManager soundManager)
    : GenericFactory<VOAnimalTemplate, VOAnimal>(messageBus, soundManager)
{
    protected override ConstructionCategory? Category => ConstructionCategory.Animal;

    protected override string LayerName => SilentEntityManager.LAYER_AGENT;

    /// <summary>Animals do less, to spare a small device. As their stages do, they go by how it was at the login.</summary>
    protected static bool LowMemActive => ServiceLocator.GetService<IStageManager>().LowMemActive;

    protected override ParkObjectDataProvider CreateDataProvider(GameEntity entity, VOAnimalTemplate template, VOAnimal data) =>
        new AnimalDataProvider(entity, template, data);

    protected override void AddModules(GameEntity entity, VOAnimalTemplate template, VOAnimal data, GameObjectDefinition definition)
    {
        base.AddModules(entity, template, data, definition);
        // The data provider must be on the entity once the base is done, since the modules below
        // take it in their constructors.
        var animal = entity.GetModule<AnimalDataProvider>()!;
        entity.AddModule(new AnimalGrowthModule(animal, MessageBus, isForeignPark: !InOwnPark));
        // Kept in a variable because play, petting, feeding and treatment are given the same
        // module further down, so their pins all go through one place.
        var pins = new PinModule(MessageBus, ServiceLocator.GetService<IInstanceManager>(), PinPosition.Transform, 0);
        entity.AddModule(pins);
        var (animation, motion) = (new AnimationModule(), new AnimalMotionModule(ServiceLocator.GetService<IStageManager>()));
        entity.AddModule(animation);
        entity.AddModule(motion);
        // Agent and behaviours share the motion module added above, so what a behaviour decides
        // moves this very body. With low memory there are just two behaviours, and the stroll has
        // its moving switched off; otherwise there are five, with trails ahead of play and the
        // stroll last.
        entity.AddModule(new AnimalAgentModule(BehavioursOf(animal, animation, motion), motion));
        var input = ServiceLocator.GetService<IInputManager>();
        entity.AddModule(new AnimalPlayModule(animal, MessageBus, input, pins));
        var inHospital = BaseParkManager.CurrentParkType == ParkType.Rehab;
        // This comes before the check for the own park, so patients get it in a foreign rehab park
        // too.
        if (inHospital) entity.AddModule(new PatientTankModule(animal));
        // In a foreign park the animal is complete here: it grows, moves and plays, but has no
        // module for placing, petting, feeding or treatment.
        if (!InOwnPark) return;

        entity.AddModule(new AnimalPlacementModule(animal));
        entity.AddModule(new AnimalPlacableModule(entity, MessageBus));
        AddShopModule(entity);
        entity.AddModule(new AnimalPetModule(animal, MessageBus, input, pins));
        entity.AddModule(new AnimalFeedingModule(animal, MessageBus, input, pins));
        if (!inHospital) return;

        entity.AddModule(new AnimalCareModule(animal, MessageBus, input, pins));
        entity.AddModule(new AnimalHealModule(animal, MessageBus, input, pins));
        entity.AddModule(new AnimalDrugModule(animal, MessageBus, input, pins));
        entity.AddModule(new AnimalHealthModule(animal, MessageBus));
    }

    /// <summary>The most urgent first.</summary>
    private static IAgentBehaviour[] BehavioursOf(AnimalDataProvider animal, AnimationModule animation, AnimalMotionModule motion) =>
        LowMemActive
            ? [new AnimalStateAwareBehaviour(animal, animation), new AnimalStrollBehaviour(animal, motion, moveEnabled: false)]
            :
            [
                new AnimalStateAwareBehaviour(animal, animation), new AnimalFollowTrailsBehaviour(animal, motion),
                new StayOnStageBehaviour(motion), new AnimalPlayBehaviour(animal, motion),
                new AnimalStrollBehaviour(animal, motion, moveEnabled: true),
            ];
}
