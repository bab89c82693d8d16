using Halvorn.Fennic.Server.Features.Tasks;

namespace Halvorn.Fennic.Server.Features.ZazLevels;

/// <summary>Keeps the rank of a zoo. The ranks are no table of their own: each is the reward of a task, and called after that.</summary>
internal sealed class ZooRanks(TaskTemplates tasks) : IFeature
{
    [UserRecord]
    public int ZazLevel(Player player) => player.Get<ZooRank>().Level;

    [Action]
    public void IncreaseZazLevel(Player player, int newZazLevel) => player.Get<ZooRank>().Level = newZazLevel;

    [Texts]
    public IEnumerable<Text> GetTexts()
    {
        foreach (var task in tasks.Rows.Where(task => task.Type == TaskType.ZazLevel))
        {
            if (task.Rewards.FirstOrDefault(reward => reward.Type == "IncreaseZazLevelAction") is not { } promotion) continue;
            var rank = promotion.Whole("new_zaz_level");
            yield return new($"zaz_level_{rank}", task.NameEn, task.NameDe);
            yield return new(
                $"unlock_zaz_level_{rank}_info", $"The mayor will look in when you have reached level {task.Level}.",
                $"Der Bürgermeister schaut vorbei, wenn du Level {task.Level} erreicht hast.");
        }
    }
}
