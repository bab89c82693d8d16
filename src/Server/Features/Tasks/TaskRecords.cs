using Halvorn.Fennic.Rules.Tasks;

namespace Halvorn.Fennic.Server.Features.Tasks;

/// <summary>Tells a player who logs in of his tasks.</summary>
internal sealed class TaskRecords(TaskTemplates templates, TaskBook book, TaskReach reach, DailyTasks daily) : IFeature
{
    [UserRecord]
    public IReadOnlyList<object> Tasks(Player player)
    {
        // A running game can't be told that a task is gone.
        daily.DropStale(player);
        book.RenewOffers(player);
        return [.. book.Of(player).Where(task => !AsksTooMuch(player, task)).Select(templates.Told)];
    }

    [UserRecord] public IReadOnlySet<string> RedeemedTasks(Player player) => player.Get<FinishedTasks>().Redeemed;
    [UserRecord] public IReadOnlySet<string> FailedTasks(Player player) => player.Get<FinishedTasks>().Failed;

    /// <summary>A challenge that he hasn't taken up waits unseen until he can do it.</summary>
    private bool AsksTooMuch(Player player, OpenTask task) => task.State == TaskState.Active && templates[task.TemplateId].IsTimed
        && !reach.Allows(player, task.Conditions);
}
