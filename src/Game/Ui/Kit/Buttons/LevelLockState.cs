namespace Halvorn.Fennic.Ui.Kit.Buttons;

/// <summary>Whether the player can have something that needs a level.</summary>
public enum LevelLockState
{
    /// <summary>His level is too low.</summary>
    Locked = 0,

    /// <summary>He may open it for its price.</summary>
    Unlockable = 1,

    Unlocked = 2,
}
