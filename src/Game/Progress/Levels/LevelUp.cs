using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Progress.Levels;

/// <summary>The player has reached a new level, or several at once.</summary>
public sealed class LevelUp(object sender, ILevel newLevel, int oldLevel) : MessageBase(sender)
{
    public ILevel NewLevel => newLevel;
    public int OldLevel => oldLevel;

    /// <summary>The level that this message is about. What happens upon it may take the player further before all have heard it.</summary>
    public int Reached { get; init; } = newLevel.Level;
}
