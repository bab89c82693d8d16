/*
 * Toggles the tiles that the pointer passes during a drag, starting with the one that was held. It
 * works on the same TileSelection as RemoveGroundsInputMode, so what was chosen by clicks stays
 * chosen. A commit removes nothing yet: it leads back to clicking with that selection.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;
using Halvorn.Core.Input;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Input.Dragging;

namespace Halvorn.Fennic.Features.Grounds.Removal;

/// <summary>Runs while the player sweeps over tiles: each that he enters is chosen, or no longer.</summary>
public class RemoveGroundDragInputMode(
    DragDropManager manager, object draggedObject, DragDropControle controle, TileSelection toRemove, GroundDataProvider held)
    : DragDropDragMode(manager, draggedObject, controle)
{
    public const string HINT_TYPE = "hint_remove_grounds_drag_mode";

    /// <summary>
    /// Keeps a tile from being toggled again while the pointer stays on it. Going from A to B and
    /// back to A toggles A twice.
    /// </summary>
    private GroundDataProvider? last;
    private bool carriedOn;

    public TileSelection ToRemove => toRemove;

    public override void Start()
    {
        base.Start();
        toRemove.Show();
        Enter(held);
        Bus.Publish(new ShowHintMessage(this, new HintConfig(HINT_TYPE, Loca.Get(HINT_TYPE))));
    }

    /// <summary>A pointer that was held and never moved has no drag that could end.</summary>
    public override void SetDown(bool down, Cell cell, GameEntity? entity)
    {
        if (!down) Manager.InputManager.StopInputMode(InputModeStop.Commit);
    }

    protected override void OnCellChanged(Cell? cell)
    {
        // A cell without a tile leaves the last one as it is, so going from A over grass back to A
        // changes nothing.
        if (cell is not null && GroundDataProvider.At(cell).FirstOrDefault() is { } tile) Enter(tile);
    }

    protected override void CommitInternal() => carriedOn = true;

    protected override void CleanUp()
    {
        base.CleanUp();
        Bus.Publish(new HideHintMessage(this, HINT_TYPE));
        // The new mode shows the selection again; after a cancel nobody does, so the red has to go
        // here.
        if (carriedOn) Manager.InputManager.StartInputMode(new RemoveGroundsInputMode(Bus, toRemove));
        else toRemove.Hide();
    }

    private void Enter(GroundDataProvider tile)
    {
        if (tile != last) toRemove.Toggle(last = tile);
    }
}
