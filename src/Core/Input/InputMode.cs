/*
 * Gives the modes a fixed frame: the public methods do the common part and call the protected ones
 * that a mode fills in. CleanUp runs after either end, even if the step before it throws; the
 * exception still reaches the caller. InputManager sets the cell before Start.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;

namespace Halvorn.Core.Input;

/// <summary>The base of the modes. It cleans up however it ends.</summary>
public abstract class InputMode : IInputMode
{
    public abstract bool ShouldScrollAtBorder { get; }

    protected Cell? CurrentCell { get; private set; }

    public abstract void Start();

    public void Commit()
    {
        try { CommitInternal(); }
        finally { CleanUp(); }
    }

    public void Cancel()
    {
        try { CancelInternal(); }
        finally { CleanUp(); }
    }

    public void SetCurrentCell(Cell? cell)
    {
        // Compared before the old cell is overwritten. The hook runs either way: a first call with
        // null gives changed as false.
        var changed = cell != CurrentCell;
        CurrentCell = cell;
        OnCurrentCellSet(cell, changed);
    }

    public virtual void SetDown(bool down, Cell cell, GameEntity? entity) { }

    public virtual void OnClicked(Cell cell) { }

    public virtual void OnEntitySelected(GameEntity entity) { }

    public virtual void OnEntityHeldDown(GameEntity entity) { }

    public virtual bool IsHotZone(Cell cell) => true;

    protected abstract void CommitInternal();

    protected abstract void CancelInternal();

    protected abstract void CleanUp();

    protected virtual void OnCurrentCellSet(Cell? cell, bool changed) { }
}
