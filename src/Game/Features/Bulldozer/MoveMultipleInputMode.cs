/*
 * Moves a set of decorations together, by dragging, clicking, arrows or rotation, and charges for
 * the result on commit. Start puts the entities into the placing state, and PostStart lights them
 * up a frame later. Each way of moving ends in MoveTo or Rotate, followed by Renew, which looks
 * for cells that can't be used and updates overlays, confirm button and arrows. ConfirmPlacement
 * asks the player, and CommitInternal checks again and pays. If that fails, or on cancel, every
 * piece that still exists goes back to the cell and rotation noted when the mode was created.
 */
using System.Collections;
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Input.Arrows;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Input.Placing.Bar;
using Halvorn.Fennic.Input.Placing.Overlays;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.ParkTexts;
using Halvorn.Fennic.Ui.Sprites;
using SkiaSharp;

namespace Halvorn.Fennic.Features.Bulldozer;

/// <summary>Runs while the player moves and turns marked decorations as one block. They stay only if he pays the fuel for it.</summary>
/// <param name="block">What is moved.</param>
/// <param name="finishedCallback">Called when it ends.</param>
/// <param name="stepSize">The cells of one step.</param>
public class MoveMultipleInputMode(HashSet<GameEntity> block, Action? finishedCallback = null, int stepSize = 1)
    : InputMode, ICommittableInputMode, IPlacementInputMode, IButtonProviderInputMode, IInfoTextInputMode, IRotationInputMode
{
    public const string HINT_TYPE = "move_multiple";

    private const double StartDelay = 0.1;

    private readonly IMessageBus bus = ServiceLocator.GetService<IMessageBus>();
    private readonly IInputManager input = ServiceLocator.GetService<IInputManager>();
    /// <summary>
    /// Made together with the mode, before anything moves, because each piece notes its cell and
    /// rotation for the way back.
    /// </summary>
    private readonly List<Piece> pieces = [.. block.Select(static entity => new Piece(entity))];
    private MessageSubscriptionToken? arrowClicks;
    private PlacementButtonProvider? buttons;
    /// <summary>
    /// While started is false, the coroutine, an open popup and pointer moves do nothing more.
    /// RenewInvalidCells sets invalid, and the arrows are drawn by it.
    /// </summary>
    private bool started, invalid;

    /// <summary>Those of the last look; none before the first one.</summary>
    private NotPlacableReason[]? reasons;

    /// <summary>Turns that follow each other go about the same cell, so that four of them lead back.</summary>
    private Cell? rotationCell;

    /// <summary>Where the pointer holds the block; none while it doesn't.</summary>
    private Cell? referenceCell;

    /// <summary>
    /// Goes to false when ToggleInputMode hands the callback to the next mode.
    /// </summary>
    public bool executeFinishedCallback { get; set; } = true;

    public CellSet OccupiedCells => CellSet.FromCells(block.SelectMany(static entity => entity.Spatial.OccupiedCells));

    public override bool ShouldScrollAtBorder => true;

    /// <summary>
    /// Confirming stays off until RenewInvalidCells has looked at a block that was really moved.
    /// </summary>
    public virtual PlacementButtonProvider ButtonProvider { set => (buttons = value).ConfirmEnabled = false; }

    public virtual IBasePrice? Price => null;

    public virtual IShopItem? ShopItem => null;

    public string Title => Loca.Get("bulldozer_move_title");

    public bool ShowRotateButton => true;

    public Action<string>? OnUpdateText { get; set; }

    protected string ConfirmationTitle => Loca.Get("popup_confirm_move_multiple_title");

    protected string ConfirmationText => Loca.Get("popup_confirm_move_multiple_text", "count", $"{block.Count}");

    public override void Start()
    {
        started = true;
        // One piece that may not be moved stops the whole mode. This comes before the states
        // change and the arrows are subscribed to.
        if (!pieces.TrueForAll(static piece => piece.Placable.MayStartPlacement()))
        {
            input.StopInputMode(InputModeStop.Cancel);
            return;
        }

        foreach (var entity in block) entity.CurrentState = GameEntityState.Placing;
        // An arrow moves the block by a whole step: with a stepSize of 2, a direction of (1, 0)
        // shifts it two cells along X.
        arrowClicks = bus.Subscribe<MoveArrowClickedMessage>(
            arrow => Shift((int)(stepSize * arrow.Direction.X), (int)(stepSize * arrow.Direction.Y)));
        ServiceLocator.GetService<ICoroutineStarter>().StartCoroutine(PostStart());
        bus.Publish(new ShowHintMessage(this, new HintConfig(HINT_TYPE, Loca.Get("input_move_multiple_hint"))));
        bus.Publish(new ToggleRemoveMultipleUIMessage(this, true));
        bus.Publish(new UpdateRemoveMultipleUIMessage(this, block.Count));
    }

    public IEnumerable<InputModeButtonConfig> GetButtonConfigs() => [new(Icons.BULLDOZER_SELECT, ToggleInputMode, "bulldozer_tool_back")];

    public void ToggleInputMode()
    {
        // Must be set before the next mode starts, as that mode gets the same callback and would
        // otherwise not be the only one to call it. It also gets its own copy of the block.
        executeFinishedCallback = false;
        input.StartInputMode(new RemoveMultipleInputMode([.. block], initialDragCompleted: true, finishedCallback));
    }

    /// <summary>
    /// While the block is held, each cell counts, so the drag goes on when the pointer runs ahead
    /// of the block.
    /// </summary>
    public override bool IsHotZone(Cell cell) => referenceCell is not null || block.Any(entity => entity.Spatial.Occupies(cell));

    public override void SetDown(bool down, Cell cell, GameEntity? entity)
    {
        if (down)
        {
            // The entity is asked too, since it can be hit at a cell that the block doesn't
            // occupy.
            if (IsHotZone(cell) || entity is not null && block.Contains(entity)) referenceCell = Snapped(cell);
            return;
        }

        if (referenceCell is not null) ShowMessages(cell);
        referenceCell = null;
        // Until the first look reasons is null, and the pieces are left for PostStart to start.
        if (reasons is not null) pieces.ForEach(static piece => piece.Placable.PlacementStarted());
    }

    public override void OnClicked(Cell cell)
    {
        // The block's top left cell jumps to the clicked cell. With its corner at (4, 4), a click
        // on (10, 7) and steps of 1 move each piece by (6, 3).
        MoveTo(Snapped(cell));
        Renew();
        ShowMessages(cell);
    }

    public void Rotate(float degree, bool visualize)
    {
        if (block.Count == 0) return;

        var anchors = CellSet.FromCells(block.Select(static entity => entity.Spatial.Cell)).Bounds;
        // Worked out for the first turn and kept until the block is moved, since the bounds change
        // with each turn. Anchors from X 2 to 5 are 4 wide and give 2 + 3 / 2 = 3 in whole
        // numbers.
        rotationCell ??= Cell.GetCell(anchors.X + (anchors.Width - 1) / 2, anchors.Y + (anchors.Height - 1) / 2);
        foreach (var entity in block) entity.Spatial.RotateAround(rotationCell.X, rotationCell.Y, degree);
        Renew();
        if (!visualize) return;

        ShowRotationEffect();
        ShowMessages(pieces[0].Entity.Spatial.Cell);
    }

    public void ConfirmPlacement(PlacementConfirmed confirmed)
    {
        // Looks again instead of relying on the last result, as the park can have changed since.
        if (FindInvalidCells().Count > 0) confirmed(false);
        else
        {
            var request = new MoveMultipleRequest(block);
            request.ShowConfirmationPopup(ConfirmationTitle, ConfirmationText, _ =>
            {
                // The popup can outlast the mode, and the player's means can change while it is
                // open. In either case confirmed isn't called. Here the price is just validated;
                // CommitInternal pays.
                if (started && request.ValidatePrice() == PaymentFailure.None) confirmed(true);
            }, Icons.BULLDOZER);
        }
    }

    public void ExplainRefusal()
    {
        if (pieces is [var first, ..]) ShowMessages(first.Entity.Spatial.Cell);
    }

    protected override void OnCurrentCellSet(Cell? cell, bool changed)
    {
        if (!changed || !started || cell is null || referenceCell is not { } held) return;

        // The new cell becomes the reference, so each move shifts by the difference alone. With a
        // stepSize of 2, held at (4, 4) and the pointer on (7, 5), the new one is (6, 4) and the
        // shift (2, 0).
        referenceCell = Snapped(cell);
        Shift(referenceCell.X - held.X, referenceCell.Y - held.Y);
    }

    /// <summary>What can't stay or can't be paid for goes back.</summary>
    protected override void CommitInternal()
    {
        // The order matters: the payment comes last, so nothing is paid for an empty block or one
        // that can't stay.
        if (block.Count == 0 || FindInvalidCells().Count > 0
            || !ServiceLocator.GetService<IPaymentManager>().ExecuteRequest(new MoveMultipleRequest(block)))
        {
            CancelInternal();
            return;
        }

        // Commits all pieces inside a single AtOnce call, so that path changes are dealt with for
        // the block as a whole.
        PathChanges.AtOnce(() => pieces.ForEach(piece =>
        {
            piece.Placable.PlacementCommit();
            piece.Entity.CurrentState = GameEntityState.Default;
            bus.Publish(new GameEntityMovedMessage(this, piece.Entity, piece.StartCell, piece.Entity.Spatial.Cell));
        }));
        // This is the set that the caller passed in, so it is empty for him as well after a
        // successful move.
        block.Clear();
    }

    protected override void CancelInternal()
    {
        // Goes by pieces, which hold the starting positions, and leaves out entities that have
        // been disposed meanwhile.
        foreach (var piece in pieces.Where(static piece => !piece.Entity.Disposed))
        {
            piece.Entity.Spatial.MoveTo(piece.StartCell);
            piece.Entity.Spatial.Rotation = piece.StartRotation;
            piece.Entity.CurrentState = GameEntityState.Default;
            piece.Placable.PlacementCanceled();
        }
    }

    protected override void CleanUp()
    {
        // Comes first, so that PostStart stops at its next check and a popup still open can't
        // confirm.
        started = false;
        // Null when Start gave up before subscribing.
        arrowClicks?.Dispose();
        ShowCells([], [], []);
        bus.Publish(new ShowMoveArrowsMessage(this, [], ShowMoveArrowsMessage.Direction.None));
        bus.Publish(new ShowEntityHighlightArrowsMessage(this));
        bus.Publish(new HideHintMessage(this, HINT_TYPE));
        bus.Publish(new ToggleRemoveMultipleUIMessage(this, false));
        if (executeFinishedCallback) finishedCallback?.Invoke();
    }

    /// <summary>The top left cell of the block comes onto this one.</summary>
    protected virtual void MoveTo(Cell target)
    {
        // Taken once before the loop, because OccupiedCells follows the entities and would change
        // with the first one moved.
        var corner = OccupiedCells.GetTopLeftCell();
        // After a move the old centre of rotation no longer fits, so the next turn finds a new
        // one.
        rotationCell = null;
        foreach (var entity in block) entity.Spatial.MoveTo(entity.Spatial.Cell.Translated(target.X - corner.X, target.Y - corner.Y));
    }

    protected virtual void RenewInvalidCells()
    {
        // Without a button provider there is no look at the cells, and invalid and reasons stay as
        // they were.
        if (buttons is null) return;

        var taken = FindInvalidCells();
        invalid = taken.Count > 0;
        // Back where it was, the block would cost fuel for nothing.
        buttons.ConfirmEnabled = !invalid && pieces.Exists(static piece => piece.HasMoved);
        // When some cells are taken, the rest of the block shows as neutral and not as valid,
        // since it can be placed only as a whole.
        if (invalid) ShowCells([], taken, OccupiedCells.Except(taken));
        else
        {
            ShowCells(OccupiedCells, [], []);
            if (buttons.ConfirmEnabled) buttons.Animate();
        }
    }

    protected virtual void RenewArrows() =>
        bus.Publish(new ShowMoveArrowsMessage(this, OccupiedCells, ShowMoveArrowsMessage.Direction.All, invalid));

    protected virtual void ShowRotationEffect() =>
        pieces.ForEach(static piece => piece.Placable.ShowRotationEfect(piece.Entity.Spatial.Rotation));

    private IEnumerator PostStart()
    {
        yield return Wait.EndOfFrame;
        // The mode can end during the wait. The same check follows the second wait, so that pieces
        // already put back aren't started again.
        if (!started) yield break;

        pieces.ForEach(static piece => piece.Placable.HighlightEntities());
        Renew();
        OnUpdateText?.Invoke(Loca.Get("input_multiple_object_move_amount", "amount", $"{block.Count}"));
        yield return Wait.RealSeconds(StartDelay);
        if (started) pieces.ForEach(static piece => piece.Placable.PlacementStarted());
    }

    private void Shift(int x, int y)
    {
        // Turns a shift into a target for the top left cell: from (4, 4), a shift of (1, 0) gives
        // (5, 4).
        MoveTo(OccupiedCells.GetTopLeftCell().Translated(x, y));
        Renew();
    }

    private void Renew()
    {
        // Comes before the arrows, which depend on the invalid that it sets.
        RenewInvalidCells();
        RenewArrows();
    }

    /// <summary>Each looks anew: while they moved one by one, they were in each other's way.</summary>
    private List<Cell> FindInvalidCells()
    {
        List<Cell> cells = [];
        HashSet<NotPlacableReason> found = [];
        foreach (var piece in pieces)
        {
            cells.AddRange(piece.Placable.GetInvalidCells(out var own, forceRefresh: true));
            found.UnionWith(own);
        }
        // Each reason is kept once, however many pieces give it, and an empty array means that the
        // block fits. ShowMessages and SetDown read this later.
        reasons = [.. found];
        return cells;
    }

    private void ShowCells(IEnumerable<Cell> valid, IEnumerable<Cell> taken, IEnumerable<Cell> neutral)
    {
        bus.Publish(new ShowValidCellsMessage(this, valid));
        bus.Publish(new ShowInvalidCellsMessage(this, taken, hideOld: true));
        bus.Publish(new ShowNeutralCellsMessage(this, neutral));
    }

    private void ShowMessages(Cell cell)
    {
        foreach (var reason in reasons ?? [])
            bus.Publish(new ShowScrollingMessageMessage(this, Loca.Get(reason.Display), SKColors.White, cell));
        // Goes out even with no reasons, so listeners also learn of a block that fits.
        bus.Publish(new NotPlacableReasonsShownMessage(this, reasons ?? []));
    }

    /// <summary>
    /// Brings a cell onto the grid of steps: with a stepSize of 2, (7, 5) becomes (6, 4), and with
    /// 1 nothing changes. A stepSize of 0 would throw.
    /// </summary>
    private Cell Snapped(Cell cell) => Cell.GetCell(cell.X - cell.X % stepSize, cell.Y - cell.Y % stepSize);

    /// <summary>A thing of the block, and how it stood before.</summary>
    private sealed class Piece(GameEntity entity)
    {
        public GameEntity Entity { get; } = entity;

        /// <summary>
        /// Every entity of the block must have this module, as its absence isn't checked for.
        /// </summary>
        public IPlacableModule Placable { get; } = entity.GetModule<IPlacableModule>()!;

        public Cell StartCell { get; } = entity.Spatial.Cell;

        public float StartRotation { get; } = entity.Spatial.Rotation;

        /// <summary>
        /// Full turns don't count: from 0 to 360 the remainder is 0, and on its old cell the piece
        /// hasn't moved.
        /// </summary>
        public bool HasMoved => Entity.Spatial.Cell != StartCell || (Entity.Spatial.Rotation - StartRotation) % 360 != 0;
    }
}
