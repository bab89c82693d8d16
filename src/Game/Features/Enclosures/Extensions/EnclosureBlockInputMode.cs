using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Core.Spatial;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Input.Placing.Bar;
using Halvorn.Fennic.Park.Definitions;
using Halvorn.Fennic.Rendering.Cameras;
using Halvorn.Fennic.Rules.Enclosures;

namespace Halvorn.Fennic.Features.Enclosures.Extensions;

/// <summary>
/// The base of the two modes in which the player chooses a block of an enclosure. The mark jumps from one block to the next, and the fence
/// shows at once what would come of it. Each mode has a button that leads to the other.
/// </summary>
public abstract class EnclosureBlockInputMode : MoveEntityInputMode, IButtonProviderInputMode
{
    private readonly Cell? lastCell;
    private CellSet? previewed;
    private bool handedOver;

    /// <param name="enclosure">What is to change.</param>
    /// <param name="lastCell">Where the player has just been busy; none if he begins.</param>
    /// <param name="placable">Makes the module that says where the mark may lie.</param>
    protected EnclosureBlockInputMode(GameEntity enclosure, Cell? lastCell, Func<GameEntity, IPlacableModule> placable)
        : base(CreateMark(GridOf(enclosure), placable), discardFirstInvalidMsg: false, shouldZoom: lastCell is null, shouldRevert: false)
    {
        (Enclosure, Grid, this.lastCell) = (enclosure, GridOf(enclosure), lastCell);
        Shape = [.. enclosure.Spatial.OccupiedCells.Select(static cell => (cell.X, cell.Y))];
    }

    public GameEntity Enclosure { get; }

    /// <summary>The one that is marked.</summary>
    public EnclosureBlock Chosen => new(Entity.Spatial.Cell.X, Entity.Spatial.Cell.Y, Grid.Width, Grid.Height);

    protected EnclosureDataProvider Provider => Enclosure.GetModule<EnclosureDataProvider>()!;

    protected BlockGrid Grid { get; }

    /// <summary>The cells of the enclosure without the preview.</summary>
    protected HashSet<(int X, int Y)> Shape { get; }

    /// <summary>What the player chooses from.</summary>
    protected abstract IReadOnlyList<EnclosureBlock> Candidates { get; }

    /// <summary>The chosen block could be confirmed.</summary>
    protected abstract bool Fits { get; }

    protected override string Manual => "hint_move_block";

    public override void Start()
    {
        if (Candidates.Count > 0) MoveToStartPos();
        base.Start();
        if (Started) UpdatePreview();
    }

    public override void OnClicked(Cell cell)
    {
        base.OnClicked(cell);
        Focus();
    }

    /// <summary>The mark looks for the block nearest to the pointer itself.</summary>
    public override Cell AnchorUnder(Cell pointed) => pointed;

    public abstract IEnumerable<InputModeButtonConfig> GetButtonConfigs();

    /// <summary>Goes on in the other mode.</summary>
    public abstract void ToggleInputMode();

    /// <summary>Adds the cells to the enclosure or takes them away.</summary>
    /// <param name="block">Those of a candidate.</param>
    /// <param name="shown">Whether the preview comes or goes.</param>
    protected abstract void Preview(CellSet block, bool shown);

    /// <summary>The candidates that the mark may begin on, the best first.</summary>
    protected virtual IEnumerable<EnclosureBlock> StartCandidates(Cell? near) =>
        near is null ? Candidates : Candidates.OrderBy(block => block.SquaredDistanceTo(near.X, near.Y));

    /// <summary>The mark goes with the pointer itself: a way of less than a block would never move it.</summary>
    protected override void OnCurrentCellSet(Cell? cell, bool changed)
    {
        if (!Started || !changed || cell is null || !FollowsPointer) return;

        var before = Chosen;
        MoveTo(cell);
        if (Chosen != before) Renew();
    }

    protected override void MoveTo(Cell cell)
    {
        var nearest = Candidates.MinBy(block => block.SquaredDistanceTo(cell.X, cell.Y));
        if (nearest == Chosen) return;

        Entity.Spatial.MoveTo(nearest.X, nearest.Y);
        UpdatePreview();
    }

    protected override void RenewArrows() { }

    protected override void CancelInternal() => ResetEnclosure();

    protected override void CleanUp()
    {
        base.CleanUp();
        if (ZoomEnabled && !handedOver && Candidates.Count > 0) RevertZoom();
        Entity.Dispose();
    }

    /// <summary>Takes the preview back.</summary>
    protected void ResetEnclosure()
    {
        if (previewed is not null && !Enclosure.Disposed) Preview(previewed, shown: false);
        previewed = null;
    }

    /// <summary>Ends this mode if it still runs, and leaves the camera to the next one.</summary>
    /// <param name="next">Made from the cell of the mark, when the enclosure has its real shape.</param>
    protected void HandOver(Func<Cell, EnclosureBlockInputMode> next)
    {
        var cell = Entity.Spatial.Cell;
        handedOver = true;
        // Each block has its price, which appears anew: who clicks twice confirms one block.
        Buttons?.Hide();
        if (InputManager.GetCurrentInputMode() == this) InputManager.StopInputMode(InputModeStop.Cancel);
        InputManager.StartInputMode(next(cell));
    }

    private void MoveToStartPos()
    {
        foreach (var block in StartCandidates(lastCell).Append(Candidates[0]))
        {
            Entity.Spatial.MoveTo(block.X, block.Y);
            if (Fits) break;
        }
        Focus();
    }

    private void Focus() => Bus.Publish(new FocusMessage(Entity.Spatial.CenterCell, this));

    private void UpdatePreview()
    {
        ResetEnclosure();
        Preview(previewed = OccupiedCells.Clone(), shown: true);
    }

    protected static BlockGrid GridOf(GameEntity enclosure)
    {
        var (anchor, definition) = (enclosure.Spatial.Cell, enclosure.GetModule<GameObjectDefinition>()!);
        if (definition.EnclosureInfo is not { } info) return new(anchor.X, anchor.Y);

        var sold = definition.occupation.Bounds;
        return BlockGrid.Limited(
            anchor.X, anchor.Y, (int)enclosure.Spatial.Rotation, (info.AllowX, info.AllowZ),
            (info.ExtensionWidth ?? sold.Width, info.ExtensionHeight ?? sold.Height));
    }

    /// <summary>It has cells and nothing else, and is never in the park.</summary>
    private static GameEntity CreateMark(BlockGrid grid, Func<GameEntity, IPlacableModule> placable)
    {
        var mark = new GameEntity();
        mark.Spatial = new SpatialModule(mark);
        mark.Spatial.Init(grid.AnchorX, grid.AnchorY, new(0, 0, grid.Width, grid.Height));
        mark.AddModule(placable(mark));
        return mark;
    }
}
