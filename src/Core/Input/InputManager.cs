/*
 * Holds the running mode and passes the injected pointer events on to it. A start cancels what
 * runs first; a stop commits or cancels it and then falls back to the default mode. The field is
 * null while a mode ends, so events in that time are dropped, and a mode started from within
 * Commit or Cancel can be told from the one that ends.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;

namespace Halvorn.Core.Input;

/// <inheritdoc/>
public sealed class InputManager : IInputManager
{
    private IInputMode? currentInputMode;
    private GameEntity? currentEntity;

    public InputManager() => StartInputMode(null);

    public event EventHandler? OnInputModeChanged;

    public IInputMode DefaultInputMode { get; set; } = new DefaultInputMode();
    public IWorldPositionProvider? WorldView { get; set; }
    public Cell? CurrentCell { get; private set; }
    public bool SchouldScrollAtBorder => currentInputMode is { ShouldScrollAtBorder: true };
    public float HandledTouchX { get; set; }
    public float HandledTouchY { get; set; }

    public void StartInputMode(IInputMode? inputMode)
    {
        // A mode may start another one when it is cancelled: that one has to go as well.
        while (currentInputMode is { } running)
        {
            // Cleared before Cancel, or a mode that starts another from there would be cancelled
            // again without end. If A runs, B is to start and A's Cancel starts C, the loop
            // cancels C too and B runs.
            currentInputMode = null;
            running.Cancel();
        }
        var next = currentInputMode = inputMode ?? DefaultInputMode;
        // Comes before Start, so that Start can already use the cell.
        next.SetCurrentCell(CurrentCell);
        next.Start();
        // Comes after Start, which can't rely on it yet. WorldView must be set before such a mode
        // is started.
        if (next is IStartPositionInputMode positioned) positioned.StartPosition = WorldView!.GetCurrentWorldViewCell();
        OnInputModeChanged?.Invoke(this, EventArgs.Empty);
    }

    public void StopInputMode(InputModeStop stop)
    {
        var ending = currentInputMode;
        currentInputMode = null;
        if (stop == InputModeStop.Commit) ending?.Commit();
        else ending?.Cancel();
        if (currentInputMode is null) StartInputMode(null);
    }

    public IInputMode? GetCurrentInputMode() => currentInputMode;

    /// <summary>
    /// False after DefaultInputMode was replaced while the old one still runs.
    /// </summary>
    public bool IsDefaultInputMode() => currentInputMode == DefaultInputMode;

    public bool Handles(Cell cell) => currentInputMode is { } mode && mode.IsHotZone(cell);

    public void InjectCurrentCell(Cell cell)
    {
        // Kept even when no mode runs, for the next one to begin with.
        CurrentCell = cell;
        currentInputMode?.SetCurrentCell(cell);
    }

    public void InjectDown(Cell cell, GameEntity? gameEntity)
    {
        currentEntity = gameEntity;
        currentInputMode?.SetDown(true, cell, gameEntity);
    }

    public void InjectUp(Cell cell)
    {
        // Passes what was pressed, not what lies under the pointer now.
        currentInputMode?.SetDown(false, cell, currentEntity);
        currentEntity = null;
    }

    public void InjectClicked(Cell cell) => currentInputMode?.OnClicked(cell);

    public void InjectDoubleClick(Cell cell) { }

    public void InjectEntitySelected(GameEntity gameEntity) => currentInputMode?.OnEntitySelected(gameEntity);

    public void InjectEntityHeldDown(GameEntity gameEntity) => currentInputMode?.OnEntityHeldDown(gameEntity);
}
