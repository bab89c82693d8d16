using Halvorn.Core.Cells;
using Halvorn.Core.Entities;

namespace Halvorn.Core.Input;

/// <summary>What pointing at the park means at present: looking around, placing, moving and so on.</summary>
public interface IInputMode
{
    /// <summary>The view moves when the player drags to the rim of the window.</summary>
    bool ShouldScrollAtBorder { get; }

    void Start();

    void Commit();

    void Cancel();

    void SetCurrentCell(Cell? cell);

    /// <param name="down">Pressed or let go.</param>
    /// <param name="cell">Where.</param>
    /// <param name="entity">What was pressed, also when it is let go.</param>
    void SetDown(bool down, Cell cell, GameEntity? entity);

    void OnClicked(Cell cell);

    void OnEntitySelected(GameEntity entity);

    void OnEntityHeldDown(GameEntity entity);

    /// <summary>It wants what happens at this cell.</summary>
    bool IsHotZone(Cell cell);
}
