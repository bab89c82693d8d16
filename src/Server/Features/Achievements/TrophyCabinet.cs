using System.Text.Json;
using Halvorn.Fennic.Rules.Achievements;
using Halvorn.Fennic.Server.Features.Actions;
using Halvorn.Fennic.Server.Features.Conditions;

namespace Halvorn.Fennic.Server.Features.Achievements;

/// <summary>Pays for the levels of achievements: in their order, each once, and only for what it has counted itself.</summary>
internal sealed class TrophyCabinet(
    AchievementTemplates achievements, ConditionChecks conditions, Rewards rewards, ILogger<TrophyCabinet> log) : IFeature
{
    [UserRecord]
    public IEnumerable<object> AchievementProgress(Player player) =>
        player.Get<Trophies>().Levels.Select(object (finished) => new { _id = finished.Key, Level = finished.Value - 1 });

    /// <summary>Achievements of which the game counts more than is counted here. It leaves them alone until both agree.</summary>
    [UserRecord]
    public IEnumerable<string> DisputedAchievements(Player player)
    {
        var trophies = player.Get<Trophies>();
        trophies.Disputed.RemoveWhere(id => FindOpenCondition(player, id) is null);
        return trophies.Disputed;
    }

    /// <returns>Whether the level is disputed. Then nothing has been granted, and the game has to load the player anew.</returns>
    [Command]
    public object FinishUserAchievement(Player player, string achievementId, int level, JsonElement actionParams)
    {
        var trophies = player.Get<Trophies>();
        // The game may have gone on to the levels after it already.
        if (trophies.Disputed.Contains(achievementId)) return new { Disputed = true };
        if (level != trophies.Levels.GetValueOrDefault(achievementId) || achievements.Find(achievementId, level) is not { } stage)
            throw new Refusal($"Level {level} of {achievementId} is not the next.");
        if (FindOpenCondition(player, achievementId) is { } open)
        {
            log.LogWarning("{Achievement} waits for its {Condition}.", achievementId, open.Type);
            trophies.Disputed.Add(achievementId);
            return new { Disputed = true };
        }
        trophies.Levels[achievementId] = level + 1;
        rewards.Grant(player, stage.Rewards, actionParams);
        return new { Disputed = false };
    }

    /// <summary>The game tells its platform when this has been answered; there is nothing to keep.</summary>
    [Command]
    public void ProgressMobilePlatformAchievement(string id)
    {
        if (achievements[id][0].GoogleId == "") throw new Refusal($"No platform knows {id}.");
    }

    /// <summary>How many levels others see: not those that only a platform shows.</summary>
    public int LevelsShown(Player player)
    {
        var levels = player.Read<Trophies>().Levels;
        return achievements.All.Where(achievement => !achievement.First().GoogleOnly)
            .Sum(achievement => levels.GetValueOrDefault(achievement.Key));
    }

    [Condition]
    public int AchievementLevelCompleted(Player player, string achievementId) =>
        AchievementLevels.Completed(player.Get<Trophies>().Levels.GetValueOrDefault(achievementId), achievements.LevelsOf(achievementId));

    /// <summary>The game counts only those that it has seen since it was started.</summary>
    [Condition(AtMost = true)]
    public int AnyAchievementLevelCompleted(Player player) => player.Get<Trophies>().Levels.Values.Sum();

    /// <returns>What is still to be done for the next level, if anything.</returns>
    private Entry? FindOpenCondition(Player player, string achievementId) =>
        achievements.Find(achievementId, player.Get<Trophies>().Levels.GetValueOrDefault(achievementId))
            ?.Conditions.FirstOrDefault(condition => !conditions.Holds(player, condition));
}
