/*
 * Works out on which of its cells an entity may not stand, and why, and keeps both until the next
 * change. Moves, turns and deformations call Refresh, which renews InvalidCells and Reasons and
 * passes the outcome to the effects; GetInvalidCells only hands those lists out unless a refresh
 * is forced. A cell is judged by Rule, Site and Footing together, and Footing comes from the plan.
 * Subclasses replace Rule, Template, Site or single steps of the check, and an empty Reasons has
 * to mean that placing is allowed.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Service;
using Halvorn.Core.Spatial;
using Halvorn.Fennic.Agents.Spots;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rendering.Entities;
using Halvorn.Fennic.Rules.Placing;

namespace Halvorn.Fennic.Input.Placing;

/// <summary>
/// The base of the modules that say where something may stand outside of enclosures. It looks anew whenever its entity moves, turns or
/// changes its shape. Most kinds only name another <see cref="Rule"/>.
/// </summary>
public class GenericEntityPlacableModule(GameEntity entity, bool adjustZoomToBounds = true)
    : IPlacableModule, ISpatialStateListener, IGameEntityStateListener, IRenderListenerModule, IUses3DTerrain
{
    private const int Sides = 4;

    private IConstructionPlan? plan;
    private PlacementEffects? effects;
    private ISite? site;

    public bool AdjustZoomToBounds => adjustZoomToBounds;

    /// <summary>
    /// Another product may bring another plan, so the cached one is dropped and the next use of
    /// Plan looks it up again.
    /// </summary>
    public IProductTemplate? Product { get; set => (field, plan) = (value, null); }

    public IUserProduct? UserProduct { get; set => (field, plan) = (value, null); }

    public virtual bool RequiresCancelConfirmation => false;

    /// <summary>Without a plan, the terrain doesn't matter.</summary>
    public Footing Footing => Plan is { } known ? new(known.WaterPlaceableInCurrentPark, known.GroundPlaceableInCurrentPark) : default;

    protected GameEntity Entity => entity;

    protected List<Cell> InvalidCells { get; } = [];

    protected List<NotPlacableReason> Reasons { get; } = [];

    protected virtual PlacementRule Rule => PlacementRule.Building;

    /// <summary>Whose plan says what it can stand on, unless it is placed from a product.</summary>
    protected virtual VOParkObjectTemplate? Template => entity.GetModule<ParkObjectDataProvider>()?.Template;

    /// <summary>
    /// The first source that has a plan wins: product, then user product, then template. If none
    /// has one, nothing is cached and the next use asks again.
    /// </summary>
    protected IConstructionPlan? Plan => plan ??= Product?.GetExtensionData<IConstructionPlan>()
        ?? UserProduct?.ProductTemplate?.GetExtensionData<IConstructionPlan>()
        ?? (Template is { } template ? ServiceLocator.GetService<IConstructionManager>().GetPlanForObject(template.Id.ToString()) : null);

    protected virtual ISite Site => site ??= new ParkSite(entity);

    protected static Instance Park => ServiceLocator.GetService<IInstanceManager>().Current;

    private PlacementEffects Effects => effects ??= new(entity);

    public IReadOnlyList<Cell> GetInvalidCells(out IReadOnlyList<NotPlacableReason> reasons, bool forceRefresh)
    {
        if (forceRefresh) Refresh();
        // These are the live lists: the next Refresh empties and refills them, so whoever needs
        // the result longer has to copy it.
        reasons = Reasons;
        return InvalidCells;
    }

    public IEnumerable<Cell> GetOccupiedCells() => entity.Spatial.OccupiedCells;

    public bool HasActualSpaceFor(GameEntity enclosure, IEnumerable<GameEntity> contained) =>
        throw new NotImplementedException("It doesn't belong into an enclosure.");

    public virtual bool IsCellBlocked(Cell cell) => !MayLieOn(cell);

    public virtual bool MayStartPlacement() => true;

    public virtual bool MayStartCreatePlacement() => MayStartPlacement();

    public virtual void HighlightEntities() { }

    public void PlacementStarted()
    {
        Effects.Drop();
        ValidateRotation();
    }

    public virtual void ShowRotationEfect(float targetRotation) => Effects.Turn();

    /// <inheritdoc cref="PlacementEffects.ShowMarked"/>
    public void ShowMarked(bool marked) => Effects.ShowMarked(marked);

    public virtual void GetUserConfirmation(PlacementConfirmed confirmed)
    {
        confirmed(true);
        // It is gone if it couldn't be paid for.
        if (entity.Disposed) return;

        Effects.Drop();
        Effects.RaiseDust();
    }

    public virtual void PlacementCommit() { }

    public virtual bool PlacementCanceled() => false;

    public virtual void ConfirmCancel(Action performPlacementAction, Action cancelAction) { }

    public void OnSpatialMoved(Cell old, Cell @new, IEnumerable<Cell> oldOccupiedCells)
    {
        // The turn comes first, so that the refresh judges the cells of the final rotation.
        ValidateRotation();
        Refresh();
    }

    /// <summary>
    /// Doesn't validate the rotation: a turn by the player stays as he made it, and the turns that
    /// ValidateRotation makes don't start it again.
    /// </summary>
    public void OnSpatialRotated(IEnumerable<Cell> oldOccupiedCells, float rotation) => Refresh();

    public void OnDeformed(IEnumerable<Cell> oldOccupiedCells) => Refresh();

    public void OnEntityStateChanged(GameEntityState oldState, GameEntityState newState)
    {
        if (oldState == GameEntityState.Placing || newState == GameEntityState.Placing) Effects.ShowState(Reasons.Count == 0);
    }

    /// <summary>
    /// Uses the field and not the property, so that being drawn alone doesn't create the effects.
    /// </summary>
    public void OnRendererInit() => effects?.OnPartBuilt();

    public void OnRendererDeInit() => effects?.Rest();

    /// <summary>What there is on a cell lets it stand there, if it also fits on the others.</summary>
    protected virtual bool MayLieOn(Cell cell) => Rule.Allows(Site, Footing, cell.X, cell.Y);

    protected virtual void RenewInvalidCellsAndReasons()
    {
        // Has to come first, since MayPlaceEntity by default takes any reason in the list as a
        // refusal.
        Reasons.Clear();
        InvalidCells.Clear();
        if (!MayPlaceEntity())
        {
            InvalidCells.AddRange(GetOccupiedCells());
            return;
        }

        InvalidCells.AddRange(FindInvalidCells());
        if (InvalidCells.Count > 0) Reasons.Add(ExplainInvalidCells());
    }

    /// <summary>Whether it may be placed anywhere at all. If not, it adds the reasons.</summary>
    protected virtual bool MayPlaceEntity()
    {
        if (NotPlacableReason.GetLockedReason(Product, UserProduct) is { } reason) Reasons.Add(reason);
        return Reasons.Count == 0;
    }

    /// <summary>Of several reasons, the one that is hardest to see.</summary>
    protected virtual NotPlacableReason ExplainInvalidCells()
    {
        if (InvalidCells.Exists(cell => !Site.IsUnlocked(cell.X, cell.Y))) return NotPlacableReason.LandEnds;

        const Occupants Paths = Occupants.Path | Occupants.SamePath;
        // Gathers what is on the invalid cells and keeps only what the rule objects to. With a
        // path on one cell and another obstacle on the next, both are found and the path is named.
        var obstacles = InvalidCells.Aggregate(Occupants.None, (found, cell) => found | Site.OccupantsAt(cell.X, cell.Y)) & Rule.Obstacles;
        if (obstacles != 0) return (obstacles & Paths) != 0 ? NotPlacableReason.PathInTheWay : NotPlacableReason.ThingInTheWay;
        // No obstacle is left and the terrain suits each cell, so only the general answer remains.
        if (InvalidCells.TrueForAll(cell => Footing.Suits(Site.IsWater(cell.X, cell.Y)))) return NotPlacableReason.PlaceOccupied;

        // Some cell has the wrong terrain here: what can stand on water lies on land, and
        // otherwise it is the other way round.
        return Footing.Water ? NotPlacableReason.OnLand : NotPlacableReason.OnWater;
    }

    protected virtual IEnumerable<Cell> FindInvalidCells() => GetOccupiedCells().Where(cell => !MayLieOn(cell));

    private void Refresh()
    {
        RenewInvalidCellsAndReasons();
        effects?.ShowState(Reasons.Count == 0);
    }

    /// <summary>What visitors use from a path turns to one by itself. Without one near, it ends as it was.</summary>
    private void ValidateRotation()
    {
        if (entity.GetModule<WorldActionSpotProviderModule>() is not { ServesPaths: true } provider) return;
        if (entity.GetModule<GameObjectDefinition>()?.WalkableCells is not null) return;

        // Makes up to four quarter turns for a spot, until its cell is walkable and no occupied
        // cell is invalid. If the second position fits, it stops after one turn of 90 degrees; if
        // none does, 4 * 90 = 360 degrees bring it back to where it was.
        foreach (var spot in provider.ActionSpots)
        for (var turns = 0; turns < Sides && (!Park.PathManager.IsWalkable(spot.Cell) || FindInvalidCells().Any()); turns++)
            entity.Spatial.Rotation += 90;
    }
}
