/*
 * Lets a group of small animals loose on the strolling cells and counts a job for each one caught.
 * OnStart spawns them and subscribes to AnimalCatchedMessage, which AnimalCatchModule publishes
 * when the net passes over its owner or when the game is accelerated. The base then raises
 * JobsDone and shortens ToFind, while the animals list keeps the whole group until cleanup.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Behaviours;
using Halvorn.Fennic.Agents.Visitors;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;

namespace Halvorn.Fennic.Games.Minigames.CatchAnimals;

/// <summary>Small animals run about on the paths, and the player catches them with a net.</summary>
public class CatchAnimalsGame(
    IMessageBus bus, IFactoryManager factoryManager, IInstanceManager instanceManager, ICoroutineStarter routines)
    : AbstractMinigame(bus, routines)
{
    /// <summary>All runaways of a game are of one kind.</summary>
    private static readonly IReadOnlyList<CatchAnimalConfig> AnimalsAndAmount =
    [
        new("minigame_goat", "animal_goat", 10),
        new("minigame_rabbit", "animal_rabbit", 10),
        new("minigame_rabbit_snow", "animal_rabbit_snow", 10),
        new("minigame_ocelot", "animal_ocelot", 10),
    ];

    private readonly List<GameEntity> animals = [];

    public override MinigameType Type => MinigameType.CatchAnimals;

    /// <summary>
    /// Without a strolling area there would be no cells to draw, hence no animals and no job that
    /// could ever report progress.
    /// </summary>
    public override bool ValidateConditions() => instanceManager.Current.PathManager.GetNavRectsInPark(strollingAreasOnly: true).Any();

    protected override void OnStart()
    {
        // Comes first because it sets TotalJobs, with which JobsDone is compared at each counted
        // job.
        SpawnAnimals();
        CountJobs<AnimalCatchedMessage>();
    }

    protected override void OnAccelerateConfirmed()
    {
        // Catch leads to a removal from ToFind, so the loop uses the list that doesn't change
        // meanwhile.
        foreach (var animal in animals)
            if (!animal.Disposed) animal.GetModule<AnimalCatchModule>()!.Catch();
    }

    protected override void OnCleanup() => animals.Clear();

    private void SpawnAnimals()
    {
        // The kind is drawn before the cells, since its Amount, 10 for each kind in the table,
        // says how many to ask for.
        var (park, kind) = (instanceManager.Current, AnimalsAndAmount[Dice.Shared.Next(AnimalsAndAmount.Count)]);
        foreach (var cell in park.PathManager.DrawStrollingCells(kind.Amount))
        {
            var animal = factoryManager.GetFactory<SimpleEntityFactory>()!.CreateEntity(kind.Name, SilentEntityManager.LAYER_AGENT);
            animal.Spatial.MoveTo(cell);
            // What the animal needs to move, to be touched and to be caught is added here, before
            // it joins the park's entities below.
            animal.AddModule(new VisitorMotionModule(1));
            animal.AddModule(new AnimationModule());
            animal.AddModule(new EntityInteractionModule());
            animal.AddModule(new AnimalCatchModule(Bus, kind.Sound));
            animal.AddModule(new AgentModule(new StayOnPathBehaviour(park.PathManager), new StrollBehaviour(park.PathManager)));
            animals.Add(animal);
        }
        // If only seven of ten cells are drawn, TotalJobs is 7, so the game can still be
        // completed.
        TotalJobs = animals.Count;
        ToFind.AddRange(animals);
        park.EntityManager.AddEntities(animals, SilentEntityManager.LAYER_AGENT);
    }
}
