using System.Collections;
using System.Diagnostics;
using Halvorn.Core.Application;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Features.Extensions;
using Halvorn.Fennic.Features.Grounds;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rendering.Terrain;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Park.Loading;

/// <summary>Fills a park with what the server has stored of it, a little in each frame.</summary>
public abstract class BaseParkManager(IMessageBus messageBus, IEntityManager entityManager, IParkTemplate parkTemplate) : IParkManager
{
    /// <summary>How long the game may stand still for it, in seconds.</summary>
    private const double MAX_BLOCKING_TIME = 0.05;

    private Routine? filling;
    private bool ended;

    /// <summary>The kind of the player's own park that he is in, or was in before he went to visit somebody.</summary>
    public static ParkType CurrentParkType { get; protected set; }

    public VOPark? ParkData { get; private set; }
    public bool IsInitialized { get; private set; }
    public IEntityManager EntityManager => entityManager;
    public IParkTemplate ParkTemplate => parkTemplate;

    protected IMessageBus Bus => messageBus;

    /// <summary>Called once everything stands in the park.</summary>
    protected Action? Completion { private get; set; }

    private static ICoroutineStarter Routines => ServiceLocator.GetService<ICoroutineStarter>();

    /// <summary>What it had before, if it comes back from a visit; else it asks the server.</summary>
    public void Load(Action? callback)
    {
        Completion = callback;
        if (!IsInitialized) RefreshPark();
        else
        {
            Show(ParkData!);
            Complete();
        }
    }

    public virtual void GetAllParkData(Action? callback) => Load(callback);

    public virtual void DeInitialize()
    {
        ended = true;
        Routines.StopCoroutine(filling);
        entityManager.RemoveEntities([.. entityManager.GetEntities()]);
        (Completion, ParkData, IsInitialized) = (null, null, false);
    }

    /// <summary>Asks the server for the park. The answer ends in <see cref="Receive"/>.</summary>
    protected abstract void RefreshPark();

    /// <summary>Waits for an answer, which nobody needs any more if the player has left meanwhile.</summary>
    protected Action<T> Answer<T>(Action<T> handle) => response =>
    {
        if (!ended) handle(response);
    };

    /// <param name="park">The one to fill.</param>
    /// <param name="told">The one that others are to hear of: the one that was left, if there is one.</param>
    protected void Receive(VOPark park, VOPark? told = null)
    {
        Show(park);
        filling = Routines.StartCoroutine(Fill(park));
        messageBus.Publish(new ParkReceivedMessage(this, told ?? park));
    }

    private void Show(VOPark park)
    {
        ParkData = park;
        ServiceLocator.GetService<IExtensionManager>().SetPark(park, parkTemplate);
        ServiceLocator.GetService<ITerrainManager>().SetPark(park, parkTemplate);
    }

    private IEnumerator Fill(VOPark park)
    {
        yield return null;
        var factory = ServiceLocator.GetService<IFactoryManager>();
        var duplicates = new List<GameEntity>();
        var paved = new HashSet<Cell>();
        var made = new List<GameEntity>();
        foreach (var package in park.GetAllObjectsPackageWise())
        {
            var start = Stopwatch.GetTimestamp();
            foreach (var thing in package)
            {
                if (Stopwatch.GetElapsedTime(start).TotalSeconds > MAX_BLOCKING_TIME)
                {
                    Place(made);
                    yield return Wait.EndOfFrame;
                    start = Stopwatch.GetTimestamp();
                }
                if (Make(factory, thing, paved) is not { } entity) continue;
                made.Add(entity);
                if (thing.Duplicate) duplicates.Add(entity);
            }
            Place(made);
            yield return null;
        }
        messageBus.Publish(new ParkObjectsSpawnedMessage(this, park));
        messageBus.Publish(new ParkMessage(this, park));
        Complete();
        yield return Wait.EndOfFrame;
        messageBus.Publish(new PreParkHandledMessage(this));
        messageBus.Publish(new CompleteParkHandledMessage(this));
        ServiceLocator.GetService<IStatistics>().SetStat($"enclosure_cells_update_park_{parkTemplate.Id}", 1);
        foreach (var duplicate in duplicates) duplicate.GetModule<ParkObjectDataProvider>()?.CommitEntityRemoval(duplicateRemoval: true);
    }

    private void Place(List<GameEntity> made)
    {
        entityManager.AddEntities([.. made], SilentEntityManager.LAYER_GAME_OBJECT);
        made.Clear();
    }

    /// <summary>What can't be made is missing from the park, and nothing else is.</summary>
    /// <param name="factory">Makes it.</param>
    /// <param name="thing">What it is to be.</param>
    /// <param name="paved">Where tiles lie, as no two can lie on each other.</param>
    private static GameEntity? Make(IFactoryManager factory, VOParkObject thing, HashSet<Cell> paved)
    {
        if (!ParkGrid.Contains(thing.cell_x, thing.cell_y)) return LeaveOut(thing, "that is outside the grid.");
        if (thing is VOGround && !paved.Add(Cell.GetCell(thing.cell_x, thing.cell_y))) return LeaveOut(thing, "another tile lies there.");
        try
        {
            var entity = factory.CreateEntity(thing);
            return entity.CurrentState == GameEntityState.Undefined ? null : entity;
        }
        catch (Exception error) { return LeaveOut(thing, error.Message); }
    }

    private static GameEntity? LeaveOut(VOParkObject thing, string reason)
    {
        Log.Warning($"The {thing.TemplateId} {thing.Id} at {thing.cell_x} {thing.cell_y} is left out: {reason}");
        return null;
    }

    private void Complete()
    {
        var callback = Completion;
        Completion = null;
        callback?.Invoke();
        IsInitialized = true;
    }
}
