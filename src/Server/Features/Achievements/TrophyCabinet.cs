using System.Text.Json;
using Halvorn.Fennic.Rules.Achievements;
using Halvorn.Fennic.Server.Features.Conditions;
using Halvorn.Fennic.Server.Features.Progress;

namespace Halvorn.Fennic.Server.Features.Achievements;

/// <summary>Pays for the levels of achievements: in their order, each once, and only for what it has counted itself.</summary>
internal sealed class TrophyCabinet(AchievementTemplates achievements, ConditionChecks conditions, Rewards rewards) : IFeature
{
    [UserRecord]
    public IEnumerable<object> AchievementProgress(Player player) =>
        player.Get<Trophies>().Levels.Select(object (finished) => new { _id = finished.Key, Level = finished.Value - 1 });

    [Command]
    public void FinishUserAchievement(Player player, string achievementId, int level, JsonElement actionParams)
    {
        var finished = player.Get<Trophies>().Levels;
        if (level != finished.GetValueOrDefault(achievementId) || achievements[achievementId].ElementAtOrDefault(level) is not { } stage)
            throw new Refusal($"Level {level} of {achievementId} is not the next.");
        if (stage.Conditions.FirstOrDefault(condition => !conditions.Holds(player, condition)) is { } open)
            throw new Refusal($"{achievementId} waits for its {open.Type}.");

        finished[achievementId] = level + 1;
        rewards.Grant(player, stage.Rewards, actionParams);
    }

    /// <summary>The game tells its platform when this has been answered; there is nothing to keep.</summary>
    [Command]
    public void ProgressMobilePlatformAchievement(string id)
    {
        if (achievements[id][0].GoogleId == "") throw new Refusal($"No platform knows {id}.");
    }

    [Condition]
    public int AchievementLevelCompleted(Player player, string achievementId) =>
        AchievementLevels.Completed(player.Get<Trophies>().Levels.GetValueOrDefault(achievementId), achievements.LevelsOf(achievementId));
}
