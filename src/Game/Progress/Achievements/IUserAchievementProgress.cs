using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Progress.Achievements;

/// <summary>How far the player has come in an achievement of which he has finished a level.</summary>
public interface IUserAchievementProgress
{
    MongoId Id { get; }

    /// <summary>The last one that he has finished, from 0.</summary>
    int Level { get; }
}
