using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Input.Interaction;
using Halvorn.Fennic.Motion.Bodies;
using Halvorn.Fennic.Motion.Geometry;
using Halvorn.Fennic.Motion.Navigation.Tracking;
using Halvorn.Fennic.Motion.Stages;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Rules.Parks;
using Rectangle2D = Halvorn.Fennic.Motion.Geometry.Rectangle2D;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>Gives an enclosure the stage on which its animals move, and fences that in. It rests while the enclosure is moved.</summary>
public sealed class EnclosureStageModule(IStageManager stageManager, IInputManager inputManager, ParkType currentParkType)
    : IGameEntityModule, IGameEntityStateListener, IEntityHeldDownHandler, IDisposable
{
    /// <summary>The name of the trails that the player lays. There is one such tracker at most.</summary>
    public const string PlayerTracker = "playerInteracts";

    private readonly List<Barricade> fences = [];

    public GameEntity Owner
    {
        get;
        set
        {
            field = value;
            if (value is null) return;
            Stage = new Stage(Region);
            stageManager.RegisterStage(value, Stage);
            CreateFences();
        }
    } = null!;

    /// <summary>It is there from when the module is added until it is disposed.</summary>
    public Stage Stage { get; private set; } = null!;

    public ParkType CurrentParkType => currentParkType;

    private EnclosureContainerModule? Container => Owner.GetModule<EnclosureContainerModule>();

    private Rectangle2D Region => new(Owner.Spatial.OccupiedCells.Bounds);

    /// <summary>The enclosure, or what stands in it, has changed.</summary>
    public void Reset()
    {
        Stage.RemoveBarricades(fences);
        fences.Clear();
        CreateFences();
        Stage.UpdateNavRegion(Region);
        FreeTrapped();
        UpdateNavSeeds();
    }

    /// <summary>Ways are found in those parts of the enclosure where somebody is.</summary>
    public void UpdateNavSeeds()
    {
        if (Container is not { } container) return;
        var inmates = container.GetContainedObjectsByModule<AnimalDataProvider>()
            .Concat(container.GetContainedObjectsByModule<EmployeeDataProvider>());
        Stage.NavSeeds = [.. inmates.Select(static inmate => CrowdixBridge.MiddleOf(inmate.Spatial.Cell))];
    }

    public void AddTracker(string name, Tracker tracker) => Stage.AddTracker(name, tracker);

    public void StopTracker(string name) => Stage?.GetTracker(name)?.Stop();

    public void EntityHeldDown(Cell cell)
    {
        inputManager.InjectCurrentCell(cell);
        inputManager.StartInputMode(new AttractAnimalsInputMode(this, inputManager, currentParkType.EnclosureGroundHeight()));
    }

    public void OnEntityStateChanged(GameEntityState oldState, GameEntityState newState)
    {
        if (Stage is null) return;
        if (oldState == GameEntityState.Placing && newState == GameEntityState.Default) Reset();
        Stage.Active = newState == GameEntityState.Default;
    }

    public void Dispose()
    {
        if (Stage is null) return;
        Stage.Active = false;
        stageManager.RemoveStage(Owner, Stage);
        Stage = null!;
    }

    /// <summary>
    /// Barricades are hollow: whoever has had a thing put on him, or the fence drawn in behind him, would stay there. His body goes to the
    /// nearest free cell, and his figure follows it, or comes along at once where the stage doesn't run.
    /// </summary>
    internal void FreeTrapped()
    {
        var cells = Owner.Spatial.OccupiedCells;
        var things = Container?.GetContainedModules<StagePathBlockerModule>().ToList() ?? [];
        foreach (var actor in Stage.Actors)
        {
            var place = actor.Body.Center;
            if (cells.Contains(CrowdixBridge.CellAt(place)) && !things.Exists(thing => thing.Encloses(place))) continue;
            var free = cells.Where(cell => !things.Exists(thing => thing.Owner.Spatial.Occupies(cell))).Select(CrowdixBridge.MiddleOf)
                .OrderBy(middle => Stage.Scene.AnyBarricadeAt(middle, actor.Body.InnerRadius)).ThenBy(middle => middle.Distance(place));
            var way = free.FirstOrDefault(place) - place;
            if (Stage.Running) actor.Body.Center += way;
            else actor.Motion.Shift(way);
            actor.Motion.UpdateCell();
        }
    }

    /// <summary>One fence for each straight run of the edges between its cells and those outside.</summary>
    private void CreateFences()
    {
        var cells = Owner.Spatial.OccupiedCells;
        foreach (var cell in cells)
        foreach (var (outX, outY) in (ReadOnlySpan<(int, int)>)[(-1, 0), (0, 1), (1, 0), (0, -1)])
        {
            var (alongX, alongY) = (Math.Abs(outY), Math.Abs(outX));
            if (!HasEdge(0) || HasEdge(-1)) continue;
            var length = 1;
            while (HasEdge(length)) length++;
            var start = new Vector2D(cell.X + Math.Max(outX, 0), cell.Y + Math.Max(outY, 0));
            fences.Add(Stage.CreateFence(new(start, start + new Vector2D(alongX, alongY) * length)));

            bool HasEdge(int steps) => cell.Translated(alongX * steps, alongY * steps) is var at
                && cells.Contains(at) && !cells.Contains(at.Translated(outX, outY));
        }
    }
}
