using System.Collections;
using System.Numerics;
using Halvorn.Core.Application;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Core.Tiles;
using Halvorn.Engine.Input;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.App.Errors;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Decorations;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Input.Arrows;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Input.Placing.Bar;
using Halvorn.Fennic.Input.Placing.Overlays;
using Halvorn.Fennic.Park;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Rendering.Grounds;
using Halvorn.Fennic.Rules.Enclosures;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Ui.ParkTexts;
using Halvorn.Fennic.Ui.Settings;
using SkiaSharp;

namespace Halvorn.Fennic.Input.Placing;

/// <summary>
/// Runs while the player moves an entity: by dragging it, by clicking where it is to go, or with the arrows around it. Its cells show
/// whether it may stay, and the placing bar ends it. So does a restart, an error, or the end of the entity.
/// </summary>
public class MoveEntityInputMode : InputMode, ICommittableInputMode, IPlacementInputMode, IPointerFollowingInputMode
{
    public const string HINT_TYPE = "hint_move";

    private const double StartDelay = 0.1;

    /// <summary>Cells beside the entity that an arrow takes with its bounce.</summary>
    private const float ArrowRoom = 3;

    private readonly List<MessageSubscriptionToken> tokens = [];
    private readonly float enclosureGroundHeight = ParkHeights.EnclosureFloor, zoomFactor;
    private readonly bool hasHigherGround;
    private readonly PathNote? pathNote;
    private Cell? pointerCell, pressedAt;

    /// <param name="entity">What is moved.</param>
    /// <param name="drag">It hangs on the pointer until a button is let go.</param>
    /// <param name="discardFirstInvalidMsg">The player isn't told at the start why it can't stand where it is.</param>
    /// <param name="stepSize">Its anchor keeps to every so manyth cell.</param>
    /// <param name="shouldZoom">The camera comes as near as suits its size, if the player likes that.</param>
    /// <param name="shouldRevert">The camera goes back at the end.</param>
    public MoveEntityInputMode(
        GameEntity entity, bool drag = false, bool discardFirstInvalidMsg = true, int stepSize = 1, bool shouldZoom = true,
        bool shouldRevert = true)
    {
        (Entity, Drag, DiscardFirstInvalidMsg, StepSize) = (entity, drag, discardFirstInvalidMsg, stepSize);
        PlacableModule = entity.GetModule<IPlacableModule>() ?? throw new ArgumentException("Nothing says where it may stand.");
        if (entity.GetModule<PathNetworkConnectionModule>() is { } path) pathNote = new(entity, path);
        StartCell = entity.Spatial.Cell;
        entity.CurrentState = GameEntityState.Placing;

        EntityManager = ServiceLocator.GetService<IInstanceManager>().Current.EntityManager;
        var furnishing = entity.HasModule<EnclosureObjectDataProvider>() || entity.HasModule<EnclosureDecoDataProvider>();
        hasHigherGround = enclosureGroundHeight > 0 && (furnishing || entity.HasModule<AnimalDataProvider>());
        // A piece of an enclosure is marked before the floor is there that comes with it, and one of a jetty before its planks.
        var raised = furnishing || entity.HasModule<EnclosureDataProvider>() || entity.HasModule<EnclosureExtensionPlacableModule>();
        CurrentHighlightHeightOffset = raised ? enclosureGroundHeight : GroundRenderComponent.IsPath(entity) ? ParkHeights.Paths : 0;

        zoomFactor = (float)ServiceLocator.GetService<ISettingsManager>().Settings.PlacementZoomStrength / (float)AutoZoomStrength.Full;
        (ShouldZoom, ShouldRevert) = (shouldZoom && ZoomEnabled, shouldRevert && ZoomEnabled);
    }

    public GameEntity Entity { get; }

    public CellSet OccupiedCells => Entity.Spatial.OccupiedCells;

    public override bool ShouldScrollAtBorder => true;

    public bool FollowsPointer => Drag || ReferenceCell is not null;

    public PlacementButtonProvider ButtonProvider { set => Buttons = value; }

    public virtual IBasePrice? Price => null;

    public virtual bool PriceIsRefund => false;

    public virtual IShopItem? ShopItem => null;

    public virtual RoomMates? RoomMates => null;

    public virtual string? Title => Entity.GetModule<ParkObjectDataProvider>() is { } thing
        ? ServiceLocator.GetService<IConstructionManager>().GetPlanForObject(thing.TemplateName, thing.Data.VariantId)
            ?.ProductTemplate.Translation
        : null;

    protected IPlacableModule PlacableModule { get; }

    protected IEntityManager EntityManager { get; }

    protected IMessageBus Bus { get; } = ServiceLocator.GetService<IMessageBus>();

    protected IInputManager InputManager { get; } = ServiceLocator.GetService<IInputManager>();

    /// <summary>Without the bar, no cells are marked.</summary>
    protected PlacementButtonProvider? Buttons { get; private set; }

    protected Cell StartCell { get; private set; }

    /// <summary>The key of what the advisor says about the ways to do it.</summary>
    protected virtual string Manual => this is IRotationInputMode { ShowRotateButton: true } ? "hint_move_and_turn" : HINT_TYPE;

    /// <summary>Where the pointer holds the entity; none while it doesn't.</summary>
    protected Cell? ReferenceCell { get; private set; }

    protected bool Drag { get; private set; }

    /// <summary>It comes out of a window, so no click in the park says where it is to lie.</summary>
    protected bool ComesFromWindow => Drag && pressedAt is null;

    protected bool DiscardFirstInvalidMsg { get; }

    protected int StepSize { get; }

    protected bool ShouldZoom { get; }

    protected bool ShouldRevert { get; }

    protected bool ZoomEnabled => zoomFactor != 0;

    /// <summary>How high the marks and arrows lie.</summary>
    protected float CurrentHighlightHeightOffset { get; }

    protected bool Started { get; private set; }

    /// <summary>It was not the player who has ended it: nothing is to be asked or opened.</summary>
    protected bool Aborted { get; private set; }

    protected bool Invalid { get; set; }

    /// <summary>Those of the last look; none before the first one.</summary>
    protected IReadOnlyList<NotPlacableReason>? InvalidReasons { get; set; }

    public override void Start()
    {
        (Started, StartCell) = (true, Entity.Spatial.Cell);
        if (!ValidateStart())
        {
            InputManager.StopInputMode(InputModeStop.Cancel);
            return;
        }

        tokens.Add(Bus.Subscribe<MoveArrowClickedMessage>(OnMoveArrowClicked));
        tokens.Add(Bus.Subscribe<MoveArrowLeftMessage>(_ => KeepInView(), _ => !IsInView(Entity.Spatial.Middle())));
        tokens.Add(Bus.Subscribe<DeInitializeApplicationMessage>(_ => Abort()));
        // After a lost connection, the game may go on.
        tokens.Add(Bus.Subscribe<TerminateGameMessage>(
            _ => Abort(), static end => end.ErrorType != TerminateError.CriticalCommunicationTimeout));
        tokens.Add(Bus.Subscribe<EntityRemovingMessage>(_ => Abort(), message => message.Entity == Entity));
        ServiceLocator.GetService<ICoroutineStarter>().StartCoroutine(PostStart());
        Bus.Publish(new ShowHintMessage(this, new HintConfig(HINT_TYPE, Loca.Get(Manual))));
        pathNote?.Show(Bus);
        if (ShouldZoom && PlacableModule.AdjustZoomToBounds) ZoomToFit();
    }

    public override bool IsHotZone(Cell cell) => FollowsPointer || Entity.Spatial.Occupies(cell);

    public override void SetDown(bool down, Cell cell, GameEntity? entity)
    {
        cell = Pointed(cell);
        Drag &= down;
        if (down)
        {
            if (IsHotZone(cell) || entity == Entity) ReferenceCell = Snapped(cell);
            pressedAt = Entity.Spatial.Cell;
            return;
        }

        if (ReferenceCell is not null)
        {
            ReferenceCell = null;
            // A click follows, which tells it where the entity is then. Out of a window, it may not have stayed under the pointer.
            if (Entity.Spatial.Cell != pressedAt) ShowMessages(pressedAt is null ? Entity.Spatial.CenterCell : cell);
            KeepInView();
        }
        pressedAt = null;
        if (InvalidReasons is not null) PlacableModule.PlacementStarted();
    }

    public override void OnClicked(Cell cell)
    {
        var pointed = Pointed(cell);
        // A click on an arrow is meant for what it points at, and not for the ground behind that, nor for the fence.
        if (World.Current.Find<EntityHighlightRenderComponent>()?.TargetAt(World.Current.System<InputState>().Position) is { } target
            && target.GetModule<BorderModule>()?.InnerCells.Contains(pointed) != true) pointed = target.Spatial.CenterCell;
        MoveTo(AnchorUnder(pointed));
        if (OccupiedCells.Count <= 1 && PlacableModule.GetInvalidCells(out _, forceRefresh: false).Count > 0) MoveTo(NextFreeCell());
        Renew();
        ShowMessages(Entity.Spatial.Cell);
    }

    public virtual void ConfirmPlacement(PlacementConfirmed confirmed)
    {
        // Something may have come in its way since it was moved last.
        if (PlacableModule.GetInvalidCells(out _, forceRefresh: true).Count > 0) confirmed(false);
        else PlacableModule.GetUserConfirmation(confirmed);
    }

    /// <summary>Where its anchor has to be for its middle to lie on a cell at which the player points.</summary>
    public virtual Cell AnchorUnder(Cell pointed)
    {
        if (OccupiedCells.Count <= 1) return pointed;

        var (anchor, bounds) = (Entity.Spatial.Cell, OccupiedCells.Bounds);
        return pointed.Translated(anchor.X - bounds.X - HalfOf(bounds.Width), anchor.Y - bounds.Y - HalfOf(bounds.Height));

        // What fills one step lies on the step that is pointed at.
        int HalfOf(int length) => Math.Max(0, length - StepSize) / 2;
    }

    /// <summary>What was in its way may have gone since it was moved last.</summary>
    public void ExplainRefusal()
    {
        PlacableModule.GetInvalidCells(out _, forceRefresh: true);
        RenewInvalidCells();
        RenewArrows();
        ShowMessages(Entity.Spatial.Cell);
    }

    /// <summary>The sides at which nothing stands right next to it.</summary>
    public ShowMoveArrowsMessage.Direction GetNotBlockedDirections()
    {
        var bounds = OccupiedCells.Bounds;
        return Unless(ShowMoveArrowsMessage.Direction.North, new(bounds.X, bounds.Y - 1, bounds.Width, 1))
            | Unless(ShowMoveArrowsMessage.Direction.West, new(bounds.X - 1, bounds.Y, 1, bounds.Height))
            | Unless(ShowMoveArrowsMessage.Direction.South, new(bounds.X, bounds.Y2, bounds.Width, 1))
            | Unless(ShowMoveArrowsMessage.Direction.East, new(bounds.X2, bounds.Y, 1, bounds.Height));

        ShowMoveArrowsMessage.Direction Unless(ShowMoveArrowsMessage.Direction side, CellSet cells) =>
            cells.SelectMany(cell => EntityManager.GetNonGroundEntitiesAt(cell, ignoreAgents: false))
                .Any(static other => other.CurrentState == GameEntityState.Default) ? ShowMoveArrowsMessage.Direction.None : side;
    }

    protected override void OnCurrentCellSet(Cell? cell, bool changed)
    {
        if (!Started || cell is null || !FollowsPointer) return;

        var before = pointerCell;
        var pointed = Pointed(cell);
        if (hasHigherGround ? pointerCell == before : !changed) return;

        // A large thing stays in the hand where it was taken. A new one hangs by its middle.
        var snapped = Snapped(pointed);
        var target = OccupiedCells.Count > 1 && !Drag && ReferenceCell is { } held
            ? Entity.Spatial.Cell.Translated(snapped.X - held.X, snapped.Y - held.Y) : AnchorUnder(pointed);
        ReferenceCell = snapped;
        MoveTo(target);
        Renew();
    }

    protected override void CommitInternal()
    {
        PlacableModule.PlacementCommit();
        Entity.GetModule<IGameEntityDataProvider>()?.CommitUpdate();
        Entity.CurrentState = GameEntityState.Default;
        Bus.Publish(new GameEntityMovedMessage(this, Entity, StartCell, Entity.Spatial.Cell));
    }

    protected override void CancelInternal()
    {
        if (Entity.Disposed) return;

        if (Entity.Spatial.Cell != StartCell) Entity.Spatial.MoveTo(StartCell);
        Entity.CurrentState = GameEntityState.Default;
        PlacableModule.PlacementCanceled();
    }

    protected override void CleanUp()
    {
        Started = false;
        foreach (var token in tokens) token.Dispose();
        tokens.Clear();
        pathNote?.End();
        ShowCells([], [], []);
        Bus.Publish(new ShowMoveArrowsMessage(this, [], ShowMoveArrowsMessage.Direction.None));
        Bus.Publish(new ShowEntityHighlightArrowsMessage(this));
        if (ShouldRevert && PlacableModule.AdjustZoomToBounds) RevertZoom();
        // The next one of a series has started already, with the same hint.
        if (InputManager.GetCurrentInputMode() is not MoveEntityInputMode { Started: true })
            Bus.Publish(new HideHintMessage(this, HINT_TYPE));
    }

    protected virtual bool ValidateStart() => PlacableModule.MayStartPlacement();

    protected virtual void MoveTo(Cell cell) => Entity.Spatial.MoveTo(Landing(cell));

    /// <summary>Where its anchor comes to lie if it is moved to a cell.</summary>
    protected Cell Landing(Cell cell) =>
        Snapped(Cell.GetCell(Math.Clamp(cell.X, 0, ParkGrid.Size - 1), Math.Clamp(cell.Y, 0, ParkGrid.Size - 1)));

    protected virtual void RenewInvalidCells()
    {
        if (Buttons is null) return;

        var invalid = PlacableModule.GetInvalidCells(out var reasons, forceRefresh: false);
        (Invalid, InvalidReasons) = (invalid.Count > 0, reasons);
        Buttons.ConfirmEnabled = !Invalid;
        pathNote?.Renew(fits: !Invalid);
        if (Invalid) ShowCells([], invalid, PlacableModule.GetOccupiedCells().Except(invalid));
        else
        {
            ShowCells(PlacableModule.GetOccupiedCells(), [], []);
            Buttons.Animate();
        }
    }

    protected virtual void RenewArrows() => Bus.Publish(
        new ShowMoveArrowsMessage(this, OccupiedCells, ShowMoveArrowsMessage.Direction.All, Invalid, CurrentHighlightHeightOffset));

    protected virtual void ShowRotationEffect(float targetRotation) => PlacableModule.ShowRotationEfect(targetRotation);

    /// <summary>Shows how things stand after a move or a turn.</summary>
    protected void Renew()
    {
        RenewInvalidCells();
        RenewArrows();
        KeepInView();
    }

    /// <summary>Lets the reasons rise from a cell.</summary>
    protected void ShowMessages(Cell cell)
    {
        NotPlacableReason[] reasons = [.. InvalidReasons ?? []];
        foreach (var reason in reasons) Bus.Publish(new ShowScrollingMessageMessage(this, Loca.Get(reason.Display), SKColors.White, cell));
        Bus.Publish(new NotPlacableReasonsShownMessage(this, reasons));
    }

    /// <summary>
    /// The plates with the player's level and money lie at the top, the buttons of the menu below them, and the placing bar in the lower right
    /// corner.
    /// </summary>
    protected static bool IsInView(Vector3 place) =>
        ParkInputComponent.Instance.CameraComponent.View.ToViewport(place) is { X: > 0 and < 1, Y: > 0 and < 0.9f }
            and not { X: > 0.75f, Y: < 0.25f } and not { X: > 0.83f, Y: > 0.7f };

    protected void ShowCells(IEnumerable<Cell> valid, IEnumerable<Cell> invalid, IEnumerable<Cell> neutral)
    {
        var margin = Entity.GetModule<GameObjectDefinition>()?.CellMargin ?? 0;
        var shape = new OverlayShape(CurrentHighlightHeightOffset, margin);
        if (margin > 0) shape = shape with { RimCells = OccupiedCells.GetInnerRimCells(), Chunk = TileChunk.buildFromSet(OccupiedCells) };
        Bus.Publish(new ShowValidCellsMessage(this, valid, shape));
        Bus.Publish(new ShowInvalidCellsMessage(this, invalid, hideOld: true, shape));
        Bus.Publish(new ShowNeutralCellsMessage(this, neutral, shape));
    }

    protected void RevertZoom() => Bus.Publish(new ZoomCameraMessage(this, ZoomType.REVERT));

    private IEnumerator PostStart()
    {
        yield return Wait.EndOfFrame;
        if (!Started) yield break;

        PlacableModule.HighlightEntities();
        // It may not have moved since the park has changed around it.
        PlacableModule.GetInvalidCells(out _, forceRefresh: true);
        Renew();
        if (!Drag && !DiscardFirstInvalidMsg) ShowMessages(Entity.Spatial.Cell);

        yield return Wait.RealSeconds(StartDelay);
        if (Started) PlacableModule.PlacementStarted();
    }

    /// <summary>What has been set down at the rim comes to the middle: its arrows and the words about it would be cut off.</summary>
    private void KeepInView()
    {
        if (FollowsPointer) return;

        var (middle, bounds) = (Entity.Spatial.Middle(), OccupiedCells.Bounds);
        var (x, y) = (Vector3.UnitX * (bounds.Width / 2f + ArrowRoom), Vector3.UnitZ * (bounds.Height / 2f + ArrowRoom));
        // The task cards on the left step aside, but come back as soon as it stands.
        var behindCards = ParkInputComponent.Instance.CameraComponent.View.ToViewport(middle) is { X: < 0.21f, Y: > 0.44f };
        if (behindCards || !Array.TrueForAll([middle - x, middle + x, middle - y, middle + y], IsInView))
            Bus.Publish(new FocusTransformMessage(middle, null, this));
    }

    private void OnMoveArrowClicked(MoveArrowClickedMessage message)
    {
        MoveTo(Entity.Spatial.Cell.Translated((int)(StepSize * message.Direction.X), (int)(StepSize * message.Direction.Y)));
        RenewInvalidCells();
        // The view stays as it is, so that the next click hits the arrow again.
        RenewArrows();
    }

    private void Abort()
    {
        Aborted = true;
        if (InputManager.GetCurrentInputMode() == this) InputManager.StopInputMode(InputModeStop.Cancel);
    }

    private void ZoomToFit()
    {
        var longest = OccupiedCells.GetLargestRectangles(byte.MaxValue).Max(static part => Math.Max(part.Width, part.Height));
        var window = ParkInputComponent.Instance.CameraComponent.View.Pixels;
        Bus.Publish(new ZoomCameraMessage(this, ZoomType.FIXED, zoomFactor * (1.5f - longest * window.Width / (14f * window.Height))));
    }

    /// <summary>The last side is taken whether it is free or not.</summary>
    private Cell NextFreeCell()
    {
        var (at, width, height) = (Entity.Spatial.Cell, OccupiedCells.Bounds.Width, OccupiedCells.Bounds.Height);
        Cell[] sides = [at.Translated(0, height), at.Translated(width, 0), at.Translated(0, -height)];
        return sides.FirstOrDefault(new Stencil(Entity, PlacableModule).Fits) ?? at.Translated(-width, 0);
    }

    /// <summary>What belongs into an enclosure goes by its floor, and stays put when the pointer leaves the park.</summary>
    private Cell Pointed(Cell cell) => pointerCell =
        hasHigherGround ? ParkInputComponent.Instance.GetCurrentCellOnHigherGround(enclosureGroundHeight) ?? pointerCell ?? cell : cell;

    private Cell Snapped(Cell cell) => Cell.GetCell(cell.X - cell.X % StepSize, cell.Y - cell.Y % StepSize);
}
