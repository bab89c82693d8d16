using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Progress.Achievements;

/// <summary>A level of an achievement has been reached, or the player has looked at those that he has reached.</summary>
public sealed class AchievementLevelNewsMessage(
    object sender, AchievementLevelNewsMessage.NewsType type, AchievementTask? achievement = null, bool googleOnly = false)
    : MessageBase(sender)
{
    public enum NewsType
    {
        Unlocked = 0,
        Visited = 1,
    }

    public NewsType Type => type;

    /// <summary>It has gone on to its next level already.</summary>
    public AchievementTask? Achievement => achievement;

    /// <summary>Only the platform's own list of achievements has it.</summary>
    public bool GoogleOnly => googleOnly;
}
