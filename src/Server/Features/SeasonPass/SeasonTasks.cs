using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Server.Features.Conditions;
using Halvorn.Fennic.Server.Features.Events;
using Halvorn.Fennic.Server.Features.Progress;
using Halvorn.Fennic.Server.Features.Tasks;
using Halvorn.Fennic.Server.Features.Unlocking;

namespace Halvorn.Fennic.Server.Features.SeasonPass;

/// <summary>
/// Deals the tasks of the season anew each week. They begin at once, and those that are done are seen until the next week.
/// </summary>
internal sealed class SeasonTasks(
    TaskTemplates templates, TaskBook book, ConditionChecks conditions, Unlocks unlocks, EventCalendar calendar) : IFeature
{
    private const DayOfWeek FirstDay = DayOfWeek.Monday;

    [Refresh("season_pass_tasks")]
    public IReadOnlyList<object>? Deal(Player player)
    {
        var (dealt, week) = (player.Get<DealtSeasonTasks>(), calendar.Latest(FirstDay, player.Now));
        if (dealt.Week == week || !unlocks.Open(player).Contains(UnlockableFeature.SeasonPass.Key)) return null;
        dealt.Week = week;
        player.Get<OpenTasks>().Tasks.RemoveAll(task =>
            templates.Has(task.TemplateId) && templates[task.TemplateId].Type == TaskType.SeasonPass);
        return [.. templates.Rows.Where(row => row.Type == TaskType.SeasonPass && row.Conditions.All(conditions.Knows)).Select(row =>
        {
            var task = book.Give(player, row);
            book.Start(player, task);
            return templates.Told(task);
        })];
    }

    [Document("DealtSeasonTasks")]
    private sealed class DealtSeasonTasks
    {
        public DateTimeOffset Week { get; set; }
    }
}
