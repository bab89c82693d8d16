namespace Halvorn.Fennic.Progress.Actions;

/// <summary>What all actions of one list may be told about its owner.</summary>
public enum GlobalActionParam
{
    Mail = 0,
    Task = 1,
    Blacklist = 2,
    Achievement = 3,

    /// <summary>The level that the list is reckoned at, even if one of its actions takes the player to the next.</summary>
    Level = 4,
}
