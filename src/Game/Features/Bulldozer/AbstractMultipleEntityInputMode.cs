/*
 * Lets the player collect decorations in a set of marks that derived modes then act upon. Pressing
 * and dragging draws a frame, whose contents sit in currentSelection until the pointer is released
 * and they join MarkedEntities; a click without a drag switches a single mark on or off. SetDown,
 * OnCurrentCellSet and OnEntitySelected share startCell and framing to tell the two apart. After
 * each change ShowMarks renews the cell overlay, the confirm button and the text. Commit keeps the
 * marks, cancel drops them, and CleanUp clears the overlays.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Input.Placing;
using Halvorn.Fennic.Input.Placing.Bar;
using Halvorn.Fennic.Input.Placing.Overlays;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Progress.Events;
using Halvorn.Fennic.Rules.Bulldozer;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Features.Bulldozer;

/// <summary>The base of the modes in which the player marks decorations: by drawing a frame around them, or by clicking on them.</summary>
/// <param name="finishedCallback">Called when it ends.</param>
public abstract class AbstractMultipleEntityInputMode(Action? finishedCallback)
    : InputMode, ICommittableInputMode, IPlacementInputMode, IInfoTextInputMode
{
    private readonly IEntityManager entityManager = ServiceLocator.GetService<IInstanceManager>().Current.EntityManager;
    private readonly int selectionLimit = (int)Const.Get(Bulldozing.LimitConstant);

    /// <summary>What lies in the frame that is being drawn, and wasn't marked before.</summary>
    private readonly HashSet<GameEntity> currentSelection = [];

    /// <summary>
    /// Where the pointer went down. It is null while no frame can be drawn: when nothing is
    /// pressed, or when InitialDragCompleted is set.
    /// </summary>
    private Cell? startCell;

    /// <summary>The pointer has left the cell on which it went down, so this is no click.</summary>
    private bool framing;

    /// <summary>
    /// Set to false when another mode takes over the callback, so that it isn't called when this
    /// mode merely gives way to the next.
    /// </summary>
    public bool executeFinishedCallback { get; set; } = true;

    public override bool ShouldScrollAtBorder => InitialDragCompleted;

    /// <summary>
    /// The provider can arrive when marks already exist, so the button is brought in line with them
    /// at once.
    /// </summary>
    public PlacementButtonProvider ButtonProvider { set => (Buttons = value).ConfirmEnabled = MarkedEntities.Count > 0; }

    public virtual IBasePrice? Price => null;

    public virtual string? Title => null;

    public Action<string>? OnUpdateText
    {
        get;
        // A new listener gets the current text right away and needn't wait for the next change.
        // CleanUp sets null, which sends nothing.
        set
        {
            field = value;
            if (value is not null) UpdateDisplay();
        }
    }

    /// <summary>
    /// Derived modes can start with marks already in it; Start turns those red.
    /// </summary>
    protected HashSet<GameEntity> MarkedEntities { get; init; } = [];

    /// <summary>
    /// A plain sum is right because Select leaves out what is already marked, so nothing is counted
    /// twice.
    /// </summary>
    protected int SelectedCount => MarkedEntities.Count + currentSelection.Count;

    /// <summary>A drag moves the view, and only clicks mark.</summary>
    protected bool InitialDragCompleted { get; set; }

    protected Action? FinishedCallback => finishedCallback;

    protected IMessageBus Bus { get; } = ServiceLocator.GetService<IMessageBus>();

    protected PlacementButtonProvider? Buttons { get; private set; }

    protected abstract string ConfirmationTitle { get; }

    protected abstract string ConfirmationText { get; }

    public override void Start()
    {
        Bus.Publish(new HideAllWindowsMessage(this));
        ChangeToRedMaterialForAllEntities();
        ShowMarks();
    }

    public abstract void ConfirmPlacement(PlacementConfirmed confirmed);

    /// <summary>
    /// Includes the frame still being drawn, so that its contents show in the overlay before they
    /// are marked.
    /// </summary>
    public CellSet GetAllOccupiedCells() =>
        CellSet.FromCells(MarkedEntities.Concat(currentSelection).SelectMany(static entity => entity.Spatial.OccupiedCells));

    public override bool IsHotZone(Cell cell) => !InitialDragCompleted;

    public override void SetDown(bool down, Cell cell, GameEntity? entity)
    {
        // A press starts afresh. The release below leaves framing as it is, so a selection
        // reported after a drag is still ignored by OnEntitySelected.
        if (down) (startCell, framing) = (InitialDragCompleted ? null : cell, false);
        else if (startCell is not null)
        {
            startCell = null;
            // The entities are red already, from Select, and just change sets here.
            MarkedEntities.UnionWith(currentSelection);
            currentSelection.Clear();
            Bus.Publish(new ShowValidCellsMessage(this, []));
            ShowMarks();
            Buttons?.RefreshCustomButtons();
        }
    }

    public override void OnEntitySelected(GameEntity entity)
    {
        if (framing) return;

        // Clicking a marked entity unmarks it, which also works at the limit. One that
        // AddEntityWithCheck refuses stays as it was.
        if (MarkedEntities.Remove(entity)) ShowRed(entity, false);
        else if (AddEntityWithCheck(entity)) ShowRed(entity, true);
        ShowMarks();
    }

    protected override void OnCurrentCellSet(Cell? cell, bool changed)
    {
        // Before the frame exists, the pointer has to leave the start cell. After that each change
        // of cell counts, also the way back to the start, which shrinks the frame to one cell.
        if (startCell is not { } start || cell is null || (framing ? !changed : cell == start)) return;

        framing = true;
        // Both corners belong to the frame, hence the + 1. From (5, 2) to (3, 4) it starts at (3,
        // 2) and is 3 wide and 3 high.
        var frame = new Rectangle2D(
            Math.Min(start.X, cell.X), Math.Min(start.Y, cell.Y), Math.Abs(start.X - cell.X) + 1, Math.Abs(start.Y - cell.Y) + 1);
        Bus.Publish(new ShowValidCellsMessage(this, new CellSet(frame.X, frame.Y, frame.Width, frame.Height)));
        Select(frame);
        ShowMarks();
    }

    /// <summary>What drops the currency of an event has to be taken away by hand.</summary>
    protected virtual bool MayAddToSelection(GameEntity entity) =>
        SelectedCount < selectionLimit && entity.GetModule<DecorationDataProvider>() is { } decoration
        && (decoration.Template.EventInfo?.EventId is not { } id || ServiceLocator.GetService<IEventManager>().GetUserEvent(id) is null);

    /// <summary>
    /// The limit and the kind are checked first; Add then gives false for an entity that is already
    /// marked.
    /// </summary>
    protected virtual bool AddEntityWithCheck(GameEntity entity) => MayAddToSelection(entity) && MarkedEntities.Add(entity);

    protected virtual void UpdateDisplay() => OnUpdateText?.Invoke(SelectedCount < selectionLimit
        ? Loca.Get("input_multiple_object_amount", "amount", $"{SelectedCount}")
        : Loca.Get("input_multiple_object_amount_limit_reached", "amount", $"{selectionLimit}"));

    /// <summary>The marks stay for whoever does something with them.</summary>
    protected override void CommitInternal() => ChangeToOrigMaterialForAllEntities();

    protected override void CancelInternal()
    {
        // Has to come before Clear, which would lose track of the entities that are still red.
        ChangeToOrigMaterialForAllEntities();
        MarkedEntities.Clear();
    }

    protected override void CleanUp()
    {
        Bus.Publish(new ShowInvalidCellsMessage(this, [], hideOld: true));
        Bus.Publish(new ShowValidCellsMessage(this, []));
        OnUpdateText = null;
        if (executeFinishedCallback) finishedCallback?.Invoke();
    }

    protected void ChangeToRedMaterialForAllEntities()
    {
        foreach (var entity in MarkedEntities) ShowRed(entity, true);
    }

    protected void ChangeToOrigMaterialForAllEntities()
    {
        foreach (var entity in MarkedEntities.Concat(currentSelection)) ShowRed(entity, false);
    }

    /// <summary>Column by column, until no more fit.</summary>
    private void Select(Rectangle2D frame)
    {
        // The frame is filled anew each time, so that what it no longer covers stops counting
        // toward the limit. The copy tells afterwards which entities dropped out and must lose
        // their red.
        GameEntity[] before = [.. currentSelection];
        currentSelection.Clear();
        for (var x = frame.X; x < frame.X2; x++)
        for (var y = frame.Y; y < frame.Y2; y++)
            foreach (var entity in entityManager.GetEntitiesAt(Cell.GetCell(x, y)))
                if (!MarkedEntities.Contains(entity) && MayAddToSelection(entity) && currentSelection.Add(entity)) ShowRed(entity, true);
        foreach (var entity in before.Except(currentSelection)) ShowRed(entity, false);
    }

    private void ShowMarks()
    {
        Bus.Publish(new ShowInvalidCellsMessage(this, GetAllOccupiedCells(), hideOld: true));
        // Counts just the finished marks, so a frame still being drawn doesn't enable the button
        // by itself.
        Buttons?.ConfirmEnabled = MarkedEntities.Count > 0;
        UpdateDisplay();
    }

    private static void ShowRed(GameEntity entity, bool red)
    {
        // Marked entities can be disposed while they are in the sets, and those are passed over.
        if (!entity.Disposed) entity.GetModule<GenericEntityPlacableModule>()?.ShowMarked(red);
    }
}
