/*
 * Reacts to no input, so that InputManager has a mode to run from its constructor on.
 */
using Halvorn.Core.Cells;
using Halvorn.Core.Entities;

namespace Halvorn.Core.Input;

/// <summary>Does nothing, until the park brings its own.</summary>
public sealed class DefaultInputMode : IInputMode
{
    public bool ShouldScrollAtBorder => false;

    public void Start() { }
    public void Commit() { }
    public void Cancel() { }
    public void SetCurrentCell(Cell? cell) { }
    public void SetDown(bool down, Cell cell, GameEntity? entity) { }
    public void OnClicked(Cell cell) { }
    public void OnEntitySelected(GameEntity entity) { }
    public void OnEntityHeldDown(GameEntity entity) { }
    /// <summary>
    /// InputManager.Handles thus answers true for each cell while this mode runs.
    /// </summary>
    public bool IsHotZone(Cell cell) => true;
}
