using Halvorn.Core.Cells;
using Halvorn.Core.Entities;

namespace Halvorn.Core.Input;

/// <summary>Tells the one running mode what the player does, and changes from one mode to the next.</summary>
public interface IInputManager
{
    event EventHandler? OnInputModeChanged;

    /// <summary>What runs when nothing else does. A new one waits for the next time.</summary>
    IInputMode DefaultInputMode { get; set; }

    IWorldPositionProvider? WorldView { get; set; }
    Cell? CurrentCell { get; }
    bool SchouldScrollAtBorder { get; }

    /// <summary>Where on the ground the last touch was that somebody has handled. Kept for all who share the pointer.</summary>
    float HandledTouchX { get; set; }

    /// <inheritdoc cref="HandledTouchX"/>
    float HandledTouchY { get; set; }

    /// <summary>Cancels what runs. Null starts the default mode.</summary>
    void StartInputMode(IInputMode? inputMode);

    /// <summary>Ends what runs, and goes back to the default mode unless that has started another.</summary>
    void StopInputMode(InputModeStop stop);

    /// <summary>Null only while a mode ends.</summary>
    IInputMode? GetCurrentInputMode();

    bool IsDefaultInputMode();

    /// <summary>The running mode wants what happens at this cell.</summary>
    bool Handles(Cell cell);

    void InjectCurrentCell(Cell cell);

    void InjectDown(Cell cell, GameEntity? gameEntity);

    void InjectUp(Cell cell);

    void InjectClicked(Cell cell);

    /// <summary>No mode hears of it: each of the two clicks has reached it already.</summary>
    void InjectDoubleClick(Cell cell);

    void InjectEntitySelected(GameEntity gameEntity);

    void InjectEntityHeldDown(GameEntity gameEntity);
}
