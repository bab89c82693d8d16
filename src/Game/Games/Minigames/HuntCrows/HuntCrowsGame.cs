/*
 * Puts crows into the park's dry enclosures and lets the player chase them off, one job per crow.
 * Starting spawns the crows, which also sets the number of jobs, and only then begins to count
 * CrowHuntedMessage. While the game runs the camera's raycasts are narrowed to two layers, and
 * cleanup widens them to all again. Spawning, acceleration and cleanup share the list of crows.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Motion.Stages;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Ui.Audio;
using static Halvorn.Fennic.Rendering.Cameras.ChangeCameraRaycastLayerMessage;

namespace Halvorn.Fennic.Games.Minigames.HuntCrows;

/// <summary>Crows have settled in the enclosures, and the player chases them away.</summary>
public class HuntCrowsGame(
    IMessageBus bus, IFactoryManager factoryManager, IInstanceManager instanceManager, ICoroutineStarter routines)
    : AbstractMinigame(bus, routines)
{
    private const int MAX_JOBS = 5;

    /// <summary>Degrees. They look about, but one sees their faces.</summary>
    private const int Ahead = 180, Aside = 50;

    /// <summary>
    /// Crows stay in this list after they have been chased away, so whoever walks it must check
    /// Disposed first.
    /// </summary>
    private readonly List<GameEntity> crows = [];

    public override MinigameType Type => MinigameType.HuntCrows;

    private IEntityManager Park => instanceManager.Current.EntityManager;

    /// <summary>Crows don't swim.</summary>
    private IEnumerable<GameEntity> Enclosures => Park.GetEntitiesOfType(GameEntityTypeZaz.ENCLOSURES)
        .Where(static home => home.GetModule<EnclosureDataProvider>()!.Template.Type != EnclosureType.Water);

    public override bool ValidateConditions() => Enclosures.Any();

    protected override void OnStart()
    {
        SpawnCrows();
        CountJobs<CrowHuntedMessage>();
        // The animals around them would catch the taps.
        Bus.Publish(new ChangeCameraRaycastLayerMessage(this, Layer.MiniGames, Layer.GroundCollider));
    }

    protected override void OnAccelerateConfirmed()
    {
        foreach (var crow in crows)
            if (!crow.Disposed) crow.GetModule<CrowModule>()!.Accelerate();
    }

    protected override void OnCleanup()
    {
        Bus.Publish(new ChangeCameraRaycastLayerMessage(this, Layer.All));
        crows.Clear();
    }

    private void SpawnCrows()
    {
        // Copied once, so that the count and the indices below hold still while crows are added to
        // the park.
        var enclosures = Enclosures.ToList();
        // At most one crow for each dry enclosure: three enclosures give three jobs, eight give
        // five.
        TotalJobs = Math.Min(MAX_JOBS, enclosures.Count);
        for (var i = 0; i < TotalJobs; i++)
        {
            var crow = factoryManager.GetFactory<SimpleEntityFactory>()!
                .CreateEntity("minigame_crow", SilentEntityManager.LAYER_GAME_OBJECT);
            crow.AddModule(new StagePathBlockerModule());
            crow.AddModule(new EntityInteractionModule());
            var module = new CrowModule(
                Bus, ServiceLocator.GetService<IStageManager>(), ServiceLocator.GetService<ISoundManager>());
            crow.AddModule(module);

            var first = Dice.Shared.Next(enclosures.Count);
            // The list is turned to begin at a random enclosure and still holds them all: with
            // four of them and first = 2, Settle gets 2, 3, 0, 1. The one it returns becomes the
            // crow's home.
            var home = module.Settle([.. enclosures[first..], .. enclosures[..first]]);
            crow.Spatial.Rotation = Ahead + Dice.Shared.Next(-Aside, Aside);
            home.GetModule<EnclosureContainerModule>()!.RegisterContainedEntity(crow);
            Park.AddEntity(crow);
            crows.Add(crow);
            ToFind.Add(crow);
        }
    }
}
