using System.Numerics;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Core.Tiles;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Arrows;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Motion;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Rendering.Entities;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Placing;

namespace Halvorn.Fennic.Features.Enclosures;

/// <summary>
/// The base of the modules that say where something may stand that belongs into an enclosure: inside the fence of one that takes it and
/// that visitors can reach, and on nothing else. A kind says which enclosures take it.
/// </summary>
public abstract class ContainedEntityPlacableModule(GameEntity entity, IMessageBus messageBus, bool adjustZoomToBounds)
    : IPlacableModule, IGameEntityStateListener, IRenderListenerModule
{
    private static readonly Vector3 ArrowOffset = new(0, 16, 0);

    private List<Cell> invalidCells = [];
    private PlacementEffects? effects;

    public bool AdjustZoomToBounds => adjustZoomToBounds;

    public IProductTemplate? Product { get; set; }

    public IUserProduct? UserProduct { get; set; }

    public virtual bool RequiresCancelConfirmation => false;

    protected abstract EnclosureType RequiredEnclosureType { get; }

    /// <summary>How tall it gets while it is turned. What stands in water stretches less.</summary>
    protected virtual float PunchScaleFactor => RequiredEnclosureType == EnclosureType.Water ? 1.5f : 2;

    protected GameEntity Entity => entity;

    protected IMessageBus Bus => messageBus;

    /// <summary>Those of the latest look. Heirs add theirs.</summary>
    protected List<NotPlacableReason> Reasons { get; } = [];

    protected static Instance Park => ServiceLocator.GetService<IInstanceManager>().Current;

    private PlacementEffects Effects => effects ??= new(entity);

    /// <summary>Looks anew each time: an enclosure changes while nothing moves.</summary>
    public IReadOnlyList<Cell> GetInvalidCells(out IReadOnlyList<NotPlacableReason> reasons, bool forceRefresh)
    {
        Reasons.Clear();
        invalidCells = [.. Evaluate().Distinct()];
        if (invalidCells.Count > 0 && Reasons.Count == 0) Reasons.Add(NotPlacableReason.PlaceOccupied);

        Effects.ShowState(invalidCells.Count == 0);
        reasons = Reasons;
        return invalidCells;
    }

    public IEnumerable<Cell> GetOccupiedCells() => entity.Spatial.OccupiedCells;

    /// <summary>The enclosure under it. Of two it is the first, and the cells in the other are invalid.</summary>
    public GameEntity? GetValidContainer() =>
        GetFilteredContainers(Beneath()).FirstOrDefault(static other => other.HasModule<EnclosureContainerModule>());

    public abstract bool HasActualSpaceFor(GameEntity enclosure, IEnumerable<GameEntity> contained);

    /// <summary>It stays in the enclosure that it lies over.</summary>
    public bool IsCellBlocked(Cell cell) => GetValidContainer() is not { } home
        || !home.GetModule<BorderModule>()!.InnerCells.Contains(cell)
        || ObstaclesIn(home.GetModule<EnclosureContainerModule>()!).Any(other => other.Spatial.Occupies(cell))
        || IsWild(new(entity, within: home), cell);

    public virtual bool MayStartPlacement() => true;

    public virtual bool MayStartCreatePlacement() => MayStartPlacement();

    /// <summary>Of those where the player should try it. The middle of a small one is near the fence of a large one beside it.</summary>
    public GameEntity? FindNearestHome()
    {
        var under = GetValidContainer();
        return FindGoals().MinBy(home => home == under ? -1 : home.Spatial.CenterCell.DistanceSqr(entity.Spatial.CenterCell));
    }

    public virtual void HighlightEntities()
    {
        var (all, good) = (Park.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.ENCLOSURES), FindHomes());
        Bus.Publish(new ShowEntityHighlightArrowsMessage(this, good, null, [.. all.Except(good)], ArrowOffset, movingEntities: false));
        // What stands somewhere already would be left behind.
        if (ServiceLocator.GetService<IInputManager>().GetCurrentInputMode() is MoveEntityInputMode { FollowsPointer: true })
            LookAtNearest(FindGoals());
    }

    public virtual void PlacementStarted() => ShowPlacementEffect(isPlaced: false);

    public void ShowRotationEfect(float targetRotation) => Effects.Turn(PunchScaleFactor);

    /// <summary>On a building site, the player is offered to finish that first, and the placing goes on.</summary>
    public virtual void GetUserConfirmation(PlacementConfirmed confirmed)
    {
        if (GetValidContainer()?.GetModule<EntityConstructionModule>() is { UnderConstruction: true } site)
        {
            if (site.RemainingSeconds < 1) site.ShowFinishPopup();
            else if (site.RemainingSeconds <= Const.Get("bonus_video_ad_acceleration_time_minutes") * 60) site.ShowAccelerationPopup();
            else site.BuyFinishConstruction();
            return;
        }

        confirmed(true);
        ShowPlacementEffect(isPlaced: true);
    }

    public virtual void PlacementCommit() { }

    public virtual bool PlacementCanceled() => false;

    public virtual void ConfirmCancel(Action performPlacementAction, Action cancelAction) { }

    /// <summary>Animals aren't dropped. What couldn't be paid for is gone by now.</summary>
    public void ShowPlacementEffect(bool isPlaced)
    {
        if (entity.Disposed || entity.HasModule<AnimalDataProvider>() || invalidCells.Count > 0) return;

        Effects.Drop();
        if (isPlaced) Effects.RaiseDust();
    }

    public void OnEntityStateChanged(GameEntityState oldState, GameEntityState newState)
    {
        if (oldState == GameEntityState.Placing || newState == GameEntityState.Placing) Effects.ShowState(fits: true);
    }

    public void OnRendererInit() => effects?.OnPartBuilt();
    public void OnRendererDeInit() => effects?.Rest();

    /// <summary>If not, it adds the reasons.</summary>
    protected abstract bool EnclosureAcceptsEntity(EnclosureContainerModule target);

    /// <summary>Those that count.</summary>
    protected virtual IEnumerable<GameEntity> GetFilteredContainers(IEnumerable<GameEntity> containers) => containers;

    /// <summary>All cells of what it would stand on, so that the player sees what is in the way.</summary>
    protected virtual IEnumerable<Cell> FindInvalidCells(EnclosureContainerModule container) => ObstaclesIn(container)
        .Select(static other => other.Spatial.OccupiedCells).Where(entity.Spatial.OccupiedCells.Intersects)
        .SelectMany(static cells => cells);

    /// <summary>They stop what they are at, for their ways may lead through it now, and one that is under it steps aside.</summary>
    protected void StartleAnimals(EnclosureContainerModule home)
    {
        foreach (var animal in home.GetContainedObjectsByModule<AnimalDataProvider>())
        {
            var agent = animal.GetModule<AgentModule>()!;
            if (agent.HasActiveJob) agent.CancelCurrentJob();
            else agent.Controller?.AbortCurrentAnimation(fadeTime: 0);

            if (entity.Spatial.Occupies(animal.Spatial.Cell)) animal.GetModule<AbstractMotionModule>()!.Reposition(force: false);
        }
    }

    private IEnumerable<Cell> Evaluate()
    {
        if (NotPlacableReason.GetLockedReason(Product, UserProduct) is { } locked) return Refuse(locked);
        if (GetValidContainer() is not { } enclosure)
        {
            // All patients share one meadow.
            var home = BaseParkManager.InRehab ? EnclosureType.Rehab : RequiredEnclosureType;
            return Refuse(NotPlacableReason.GetNoEnclosureReason(home));
        }

        var container = enclosure.GetModule<EnclosureContainerModule>()!;
        var inside = enclosure.GetModule<BorderModule>()!.InnerCells;
        var onObject = Beneath().Any(other => other != entity && other.HasModule<EnclosureObjectDataProvider>());
        var own = !IsReached(enclosure) ? Refuse(NotPlacableReason.NotConnectedToEntrance)
            : onObject ? Refuse(NotPlacableReason.ThingInTheWay)
            : EnclosureAcceptsEntity(container) ? GetOccupiedCells().Where(cell => !inside.Contains(cell))
            : GetOccupiedCells();
        List<Cell> taken = [.. FindInvalidCells(container)];
        if (taken.Count > 0 && Reasons.Count == 0) Reasons.Add(NotPlacableReason.ThingInTheWay);
        return own.Concat(taken).Concat(FindWildCells(enclosure));
    }

    /// <summary>The meadow of the Animal Hospital grows over debris and ponds. Only animals don't mind those.</summary>
    private List<Cell> FindWildCells(GameEntity meadow)
    {
        var site = new ParkSite(entity, within: meadow);
        var wild = GetOccupiedCells().Where(cell => IsWild(site, cell)).ToList();
        if (wild.Exists(cell => site.IsWater(cell.X, cell.Y))) Reasons.Add(NotPlacableReason.GroundTerrainNeeded);
        return wild;
    }

    private bool IsWild(ParkSite site, Cell cell) => Park.ParkManager.ShownType == ParkType.Rehab
        && !entity.HasModule<AnimalDataProvider>() && !PlacementRule.IsClearMeadow(site, cell.X, cell.Y);

    /// <summary>If none takes it, those that only lack a path: over one of them the player is told so.</summary>
    private List<GameEntity> FindGoals() => FindHomes() is [_, ..] homes ? homes : FindHomes(reached: false);

    /// <summary>The enclosures that take it, or would if visitors could reach them.</summary>
    private List<GameEntity> FindHomes(bool reached = true) =>
    [
        .. GetFilteredContainers(Park.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.ENCLOSURES).Where(enclosure =>
            !enclosure.GetModule<EnclosureDataProvider>()!.UnderConstruction && IsReached(enclosure) == reached
            && EnclosureAcceptsEntity(enclosure.GetModule<EnclosureContainerModule>()!))),
    ];

    /// <summary>Unless the player sees one already.</summary>
    private void LookAtNearest(List<GameEntity> enclosures)
    {
        var (view, middle) = (ParkInputComponent.Instance.CameraComponent.View, ParkInputComponent.Instance.GetCurrentWorldViewCell());
        if (!enclosures.Exists(IsInView) && enclosures.MinBy(each => each.Spatial.CenterCell.DistanceSqr(middle)) is { } nearest)
            Bus.Publish(new FocusMessage(nearest.Spatial.CenterCell, this));

        bool IsInView(GameEntity enclosure) => enclosure.Spatial.Occupies(middle)
            || view.ToViewport(enclosure.Spatial.Middle()) is { X: > 0 and < 1, Y: > 0 and < 1, Z: > 0 };
    }

    /// <summary>As it is now. What was set down a moment ago, the server only hears of with the next tick.</summary>
    private static bool IsReached(GameEntity enclosure) => enclosure.GetModule<PathNetworkConnectionModule>() is not { IsReached: false };

    private IEnumerable<Cell> Refuse(NotPlacableReason reason)
    {
        Reasons.Add(reason);
        return GetOccupiedCells();
    }

    private IEnumerable<GameEntity> Beneath() =>
        GetOccupiedCells().SelectMany(static cell => Park.EntityManager.GetNonGroundEntitiesAt(cell, ignoreAgents: true));

    /// <summary>Who walks about steps aside.</summary>
    private IEnumerable<GameEntity> ObstaclesIn(EnclosureContainerModule container) =>
        container.Contents.Where(other => other != entity && other.Renderer.Layer != SilentEntityManager.LAYER_AGENT);
}
