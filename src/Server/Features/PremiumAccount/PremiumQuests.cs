using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Server.Features.Conditions;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Tasks;
using Halvorn.Fennic.Server.Features.Unlocking;

namespace Halvorn.Fennic.Server.Features.PremiumAccount;

/// <summary>Deals the quests of the premium account: one at a time, and the next one when its wait is over.</summary>
internal sealed class PremiumQuests(
    TaskTemplates templates, TaskBook book, TaskReach reach, ConditionChecks conditions, Unlocks unlocks, GameConstants constants,
    ServerOptions options) : IFeature
{
    /// <summary>The game constant that says how many seconds lie between two quests.</summary>
    private const string Cooldown = "premium_account_task_cooldown";

    [Refresh("premium_account_task")]
    public object? Deal(Player player) =>
        unlocks.Open(player).Contains(UnlockableFeature.PremiumAccount.Key)
        && (player.Read<PremiumRecord>().NextQuestTime is not { } next || player.HasCome(next)) ? Give(player) : null;

    /// <summary>For a player to whom the premium account has just been opened.</summary>
    [Command("generatePmaTask")]
    public object? GiveFirst(Player player) => Deal(player);

    [Command("generateDailyPMA"), Developer]
    public object? GiveAtOnce(Player player) => Give(player);

    [Action]
    public void EndPmaQuest(Player player) =>
        player.Get<PremiumRecord>().NextQuestTime = player.Now.AddSeconds((int)constants[Cooldown]);

    private object? Give(Player player)
    {
        if (book.Of(player).Any(IsQuest)) return null;
        var fitting = templates.Rows.Where(row => row.Type == TaskType.PremiumAccount && row.Conditions.All(conditions.Knows)
            && reach.Allows(player, row.Conditions)).ToList();
        return fitting.Count == 0 ? null : templates.Told(book.Give(player, fitting[options.Luck.Next(fitting.Count)]));
    }

    private bool IsQuest(OpenTask task) => templates[task.TemplateId].Type == TaskType.PremiumAccount;
}
