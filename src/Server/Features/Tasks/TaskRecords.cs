namespace Halvorn.Fennic.Server.Features.Tasks;

/// <summary>Tells a player who logs in of his tasks.</summary>
internal sealed class TaskRecords(TaskTemplates templates, TaskBook book, DailyTasks daily) : IFeature
{
    [UserRecord]
    public IReadOnlyList<object> Tasks(Player player)
    {
        // A running game can't be told that a task is gone.
        daily.DropStale(player);
        book.RenewOffers(player);
        return [.. book.Of(player).Select(templates.Told)];
    }

    [UserRecord] public IReadOnlySet<string> RedeemedTasks(Player player) => player.Get<FinishedTasks>().Redeemed;
    [UserRecord] public IReadOnlySet<string> FailedTasks(Player player) => player.Get<FinishedTasks>().Failed;
}
