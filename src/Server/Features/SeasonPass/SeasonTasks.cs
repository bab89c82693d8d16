using Halvorn.Fennic.Rules.Tasks;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Server.Features.Conditions;
using Halvorn.Fennic.Server.Features.Events;
using Halvorn.Fennic.Server.Features.Tasks;
using Halvorn.Fennic.Server.Features.Unlocking;

namespace Halvorn.Fennic.Server.Features.SeasonPass;

/// <summary>
/// Deals the tasks of the season anew each week, and when a season begins. They begin at once, and those that are done are seen until the
/// next ones come. One that is done and not paid yet stays.
/// </summary>
internal sealed class SeasonTasks(
    TaskTemplates templates, TaskBook book, TaskReach reach, ConditionChecks conditions, Unlocks unlocks, EventCalendar calendar) : IFeature
{
    private const DayOfWeek FirstDay = DayOfWeek.Monday;

    /// <summary>From when to when the present ones run: for a week, but never beyond their season.</summary>
    public (DateTimeOffset Start, DateTimeOffset End) Present
    {
        get
        {
            DateTimeOffset[] weeks = [.. calendar.Weeks(FirstDay).Take(2)], seasons = [calendar.Quarter(), calendar.Quarter(1)];
            return (weeks[0] > seasons[0] ? weeks[0] : seasons[0], weeks[1] < seasons[1] ? weeks[1] : seasons[1]);
        }
    }

    [Refresh("season_pass_tasks")]
    public IReadOnlyList<object>? Deal(Player player)
    {
        var (dealt, (start, end)) = (player.Get<DealtSeasonTasks>(), Present);
        var old = book.Of(player).Where(task => templates[task.TemplateId].Type == TaskType.SeasonPass).ToList();
        // The same week begins at another hour for who has travelled, and lies behind him if his clock was ahead. If it was far ahead, the
        // tasks that he got then are over long before their week comes.
        var areOver = old is not [] && old.TrueForAll(task => task.ExpirationTime < player.Now.AddDays(-1));
        if (start < dealt.Week.AddDays(1) && !areOver) return null;
        // What he did just before the week is told a little later, and may have finished one of the old ones.
        if (player.Now < start || !unlocks.Open(player).Contains(UnlockableFeature.SeasonPass.Key)) return null;
        dealt.Week = start;
        var unpaid = old.FindAll(task => task.State == TaskState.Started && book.IsFulfilled(player, task));
        player.Get<OpenTasks>().Tasks.RemoveAll(task => old.Contains(task) && !unpaid.Contains(task));
        var rows = templates.Rows.Where(row => row.Type == TaskType.SeasonPass && !unpaid.Exists(task => task.TemplateId == row.Id)
            && row.Conditions.All(conditions.Knows) && reach.Allows(player, row.Conditions));
        return [.. unpaid.Concat(rows.Select(row => Begin(player, row))).Select(task =>
        {
            task.ExpirationTime = end;
            return templates.Told(task);
        })];
    }

    private OpenTask Begin(Player player, TaskRow row)
    {
        var task = book.Give(player, row);
        book.Start(player, task);
        return task;
    }

    [Document("DealtSeasonTasks")]
    private sealed class DealtSeasonTasks
    {
        /// <summary>When those that he has began.</summary>
        public DateTimeOffset Week { get; set; }
    }
}
