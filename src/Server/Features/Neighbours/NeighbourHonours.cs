using Halvorn.Fennic.Server.Features.Achievements;
using Halvorn.Fennic.Server.Features.Conditions;
using Halvorn.Fennic.Server.Features.Tasks;
using Halvorn.Fennic.Server.Features.ZazLevels;

namespace Halvorn.Fennic.Server.Features.Neighbours;

/// <summary>Gives whom the server has made up the rank and the achievements of somebody who has come as far and done as much.</summary>
internal sealed class NeighbourHonours(Tables tables, AchievementTemplates achievements, ConditionChecks conditions) : IFeature
{
    private readonly IReadOnlyList<Promotion> promotions =
        [.. tables.Read<Promotion>("tasks").Where(task => task.Type == TaskType.ZazLevel)];

    public void Grant(Player player, int level)
    {
        player.Get<ZooRank>().Level = promotions.Count(promotion => promotion.Level <= level);
        foreach (var achievement in achievements.All)
        {
            var reached = achievement.TakeWhile(stage => stage.Conditions.All(IsMet)).Count();
            if (reached > 0) player.Get<Trophies>().Levels[achievement.Key] = reached;
        }

        bool IsMet(Entry condition) => conditions.Count(player, condition) is not null && conditions.Holds(player, condition);
    }

    private sealed record Promotion(TaskType Type, int Level);
}
