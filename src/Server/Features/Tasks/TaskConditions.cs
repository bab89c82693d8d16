/*
 * Answers conditions from what TaskBook records when tasks are redeemed or failed.
 */
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Statistics;

namespace Halvorn.Fennic.Server.Features.Tasks;

/// <summary>Counts for the conditions that are about the player's tasks.</summary>
internal sealed class TaskConditions : IFeature
{
    /// <summary>
    /// Daily, premium account and season tasks never count here, as TaskBook doesn't enter them in
    /// Redeemed.
    /// </summary>
    [Condition]
    public bool TaskFinished(Player player, string taskTemplateId) => player.Get<FinishedTasks>().Redeemed.Contains(taskTemplateId);

    [Condition]
    public bool TaskFailed(Player player, string taskTemplateId) => player.Get<FinishedTasks>().Failed.Contains(taskTemplateId);

    /// <summary>
    /// Holds while at least one of the tasks is missing from Redeemed. With none given it is false,
    /// since every set contains the empty one.
    /// </summary>
    [Condition]
    public bool TaskNotRedeemed(Player player, IReadOnlyList<string>? taskIds) =>
        !player.Get<FinishedTasks>().Redeemed.IsSupersetOf(taskIds ?? []);

    [Condition(SinceStart = true)]
    public double TasksFinishedByProvider(Player player, string providerId) =>
        player.Get<PlayerStatistics>()[providerId + StatisticTypes.TYPE_PROVIDER_TASKS_FINISHED];
}
