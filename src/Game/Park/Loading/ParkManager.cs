using System.Collections;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Grounds;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Park.Loading;

/// <summary>Fills a park with what the server has stored of it, a little in each frame.</summary>
public class ParkManager(
    IMessageBus messageBus, ParkService parkService, IEntityManager entityManager, IUserManager userManager, IParkTemplate parkTemplate)
    : BaseParkManager(messageBus, parkService, entityManager, userManager, parkTemplate)
{
    /// <summary>How long the game may stand still for it, in seconds.</summary>
    private const double MAX_BLOCKING_TIME = 0.05;

    private readonly List<GameEntity> duplicates = [];

    /// <summary>No two tiles can lie on each other: these have the cells, and those wait for one.</summary>
    private readonly HashSet<Cell> paved = [];
    private readonly List<VOParkObject> covered = [];

    private Routine? filling;

    private static ICoroutineStarter Routines => ServiceLocator.GetService<ICoroutineStarter>();

    public override void DeInitialize()
    {
        Routines.StopCoroutine(filling);
        base.DeInitialize();
    }

    protected override void HandleCompletePark(GetCompleteParkOfUserResponse response, Action onComplete)
    {
        base.HandleCompletePark(response, onComplete);
        filling = Routines.StartCoroutine(Fill(ParkData!, onComplete));
    }

    protected override void HandleAllParks(GetAllParksOfUserResponse response, Action onComplete)
    {
        base.HandleAllParks(response, onComplete);
        filling = Routines.StartCoroutine(Fill(ParkData!, onComplete));
    }

    protected override void HandleUnlockedPark(GetUnlockedParkOfUserResponse response, Action onComplete)
    {
        base.HandleUnlockedPark(response, onComplete);
        filling = Routines.StartCoroutine(Fill(ParkData!, onComplete));
    }

    /// <summary>Makes the entities of one kind and adds them to the park, as many at once as fit into a frame.</summary>
    protected IEnumerable SpawnObjects(IEnumerable<VOParkObject> package)
    {
        var made = new List<GameEntity>();
        var slice = new TimeSlice(World.Current.Clock, MAX_BLOCKING_TIME);
        foreach (var thing in package)
        {
            if (slice.IsOver)
            {
                Place(made);
                yield return Wait.EndOfFrame;
                slice.Renew();
            }
            if (Make(thing) is not { } entity) continue;
            made.Add(entity);
            if (thing.Duplicate) duplicates.Add(entity);
        }
        Place(made);
        yield return null;
    }

    private IEnumerator Fill(VOPark park, Action onComplete)
    {
        yield return null;
        foreach (var package in park.GetAllObjectsPackageWise())
            foreach (var wait in SpawnObjects(package)) yield return wait;
        Bus.Publish(new ParkObjectsSpawnedMessage(this, park));
        Bus.Publish(new ParkMessage(this, park));
        onComplete();
        yield return Wait.EndOfFrame;
        Bus.Publish(new PreParkHandledMessage(this));
        Bus.Publish(new CompleteParkHandledMessage(this));
        Statistics.Raise(Tallies.EnclosureCellsUpdated($"{ParkTemplate.Id}"));
        RemoveDuplicates();
        RemoveHomeless();
    }

    /// <summary>What no enclosure has taken in, the player finds in the warehouse. Somebody else's is only out of sight.</summary>
    private void RemoveHomeless()
    {
        var plans = ServiceLocator.GetService<IConstructionManager>();
        foreach (var entity in EntityManager.GetEntitiesOfTypes(
                     GameEntityTypeZaz.ANIMALS, GameEntityTypeZaz.ENCLOSURE_OBJECTS, GameEntityTypeZaz.ENCLOSURE_DECO))
        {
            if (entity.GetModule<IEnclosureObjectModule>() is not { EnclosureEntity: null }) continue;
            var thing = entity.GetModule<ParkObjectDataProvider>()!;
            Log.Warning($"The {thing.TemplateName} {thing.Id} has no enclosure.");
            if (plans.GetPlanForObject(thing.TemplateName, thing.Data.VariantId) is not null) thing.CommitEntityRemoval(false);
            if (!entity.Disposed) EntityManager.RemoveEntity(entity);
        }
    }

    private void RemoveDuplicates()
    {
        foreach (var duplicate in duplicates)
        {
            var provider = duplicate.GetModule<ParkObjectDataProvider>()!;
            provider.RemoveDuplicate();
            // The tile that stays may have waited beneath the one that has gone.
            if (covered.Find(tile => tile.Id == provider.Data.Id) is not { } twin) continue;
            if (EntityManager.GetEntities().Contains(duplicate)) continue;
            paved.Remove(Cell.GetCell(provider.Data.cell_x, provider.Data.cell_y));
            if (Make(twin) is { } entity) Place([entity]);
        }
        duplicates.Clear();
        covered.Clear();
        paved.Clear();
    }

    private void Place(List<GameEntity> made)
    {
        EntityManager.AddEntities([.. made], SilentEntityManager.LAYER_GAME_OBJECT);
        made.Clear();
    }

    /// <summary>What can't be made is missing from the park, and nothing else is.</summary>
    private GameEntity? Make(VOParkObject thing)
    {
        // Left out, it would take room in its enclosure and be out of the player's reach for good.
        if (thing is VOAnimal stray && !ParkGrid.Contains(stray.cell_x, stray.cell_y))
            (stray.cell_x, stray.cell_y, stray.EnclosureInstanceId) = (0, 0, null);
        if (!ParkGrid.Contains(thing.cell_x, thing.cell_y)) return LeaveOut(thing, "that is outside the grid.");
        if (thing is VOGround && !paved.Add(Cell.GetCell(thing.cell_x, thing.cell_y)))
        {
            covered.Add(thing);
            return LeaveOut(thing, "another tile lies there.");
        }
        try
        {
            var entity = FactoryManager.CreateEntity(thing);
            return entity.CurrentState == GameEntityState.Undefined ? null : entity;
        }
        catch (Exception error) { return LeaveOut(thing, error.Message); }
    }

    private static GameEntity? LeaveOut(VOParkObject thing, string reason)
    {
        Log.Warning($"The {thing.TemplateId} {thing.Id} at {thing.cell_x} {thing.cell_y} is left out: {reason}");
        return null;
    }
}
