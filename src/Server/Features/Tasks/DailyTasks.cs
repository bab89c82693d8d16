using Halvorn.Fennic.Rules.Tasks;
using Halvorn.Fennic.Server.Features.Actions;
using Halvorn.Fennic.Server.Features.Conditions;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.SeasonPass;
using Halvorn.Fennic.Server.Features.Timing;

namespace Halvorn.Fennic.Server.Features.Tasks;

/// <summary>Deals small tasks: a few with each new day, and one more every few minutes to who keeps doing them.</summary>
internal sealed class DailyTasks(
    TaskTemplates templates, TaskBook book, TaskReach reach, ConditionChecks conditions, SeasonQuiz quiz, FeatureIndex features,
    GameConstants constants, Days days, ServerOptions options) : IFeature
{
    /// <summary>After so many levels beyond its own, a task may ask for the whole of its range.</summary>
    private const double LevelsToGrow = 30;

    [Refresh("daily_tasks")]
    public IReadOnlyList<object>? Deal(Player player)
    {
        if (!options.DailyTasks) return null;
        var open = Of(player).Select(task => task.TemplateId).ToList();
        // Those that he still has from another day don't take the place of new ones.
        var room = (int)constants["daily_tasks_at_once"] - open.Count + Old(player).Count(task => task.State == TaskState.Started);
        if (room <= 0) return null;

        var dealt = player.Get<DealtTasks>();
        var newDay = days.DayOf(dealt.Last) != days.DayOf(player.Now);
        if (!newDay && (dealt.Today.Count >= constants["daily_tasks_per_day"]
            || player.Now < dealt.Last.AddMinutes(constants["daily_tasks_refill_minutes"]))) return null;

        var fitting = templates.Rows.Where(row => row.Type == TaskType.Daily && !open.Contains(row.Id) && Fits(player, row)).ToList();
        if (fitting.Count == 0) return null;
        if (newDay) dealt.Today.Clear();
        var drawn = fitting.OrderBy(row => dealt.Today.Count(id => id == row.Id)).ThenBy(_ => options.Luck.Next())
            .Take(newDay ? room : 1).ToList();
        dealt.Today.AddRange(drawn.Select(row => row.Id));
        dealt.Last = player.Now;
        return drawn.ConvertAll(row => Give(player, row));
    }

    [Command, Developer]
    public IReadOnlyList<object> CreateDailyTask(Player player, string taskId) =>
        templates[taskId] is { Type: TaskType.Daily } row ? [Give(player, row)] : throw new Refusal($"{taskId} is no daily task.");

    /// <summary>Makes room for new ones. What the player has accepted stays until it is done.</summary>
    public void DropStale(Player player)
    {
        var stale = Old(player).Where(task => task.State == TaskState.Active).ToList();
        player.Get<OpenTasks>().Tasks.RemoveAll(stale.Contains);
    }

    private IEnumerable<OpenTask> Of(Player player) => book.Of(player).Where(task => templates[task.TemplateId].Type == TaskType.Daily);

    private IEnumerable<OpenTask> Old(Player player) =>
        Of(player).Where(task => task.Given.AddMinutes(templates[task.TemplateId].Minutes) <= player.Now);

    private bool Fits(Player player, TaskRow row) =>
        row.Level <= player.Get<Experience>().Level && row.After.All(player.Get<FinishedTasks>().Redeemed.Contains)
        && row.Conditions.All(conditions.Knows) && reach.Allows(player, row.Conditions) && HasQuestions(player, row)
        && row.Rewards.All(reward => features.FindAction(reward.Type) is not null);

    /// <summary>Only here: a task of the season has a week, and asks for more answers than count in a day.</summary>
    private bool HasQuestions(Player player, TaskRow row) => !row.Conditions.Any(condition =>
        condition.Type == "SeasonPassQuestionsAnsweredCondition" && TargetRange.Of(condition)?.Most > quiz.LeftFor(player));

    /// <summary>Targets and rewards are drawn now, so that the player gets what he was offered.</summary>
    private object Give(Player player, TaskRow row)
    {
        var (task, level) = (book.Give(player, row), player.Get<Experience>().Level);
        var grown = Math.Clamp((level - row.Level) / LevelsToGrow, 0, 1);
        task.Conditions = [.. row.Conditions.Select(condition => TargetRange.Of(condition) is { } range
            ? condition.With("target", range.At(grown * (1 + options.Luck.NextDouble()) / 2)) : condition)];
        task.Rewards = [.. row.Rewards.Where(reward => options.Luck.Next(100) < reward.Number("chance", 100))
            .Select(reward => Rewards.AtLevel(reward, level))];
        return templates.Told(task);
    }

    [Document("DealtTasks")]
    private sealed class DealtTasks
    {
        public DateTimeOffset Last { get; set; } = DateTimeOffset.UnixEpoch;

        /// <summary>On the day of the last one.</summary>
        public List<string> Today { get; set; } = [];
    }
}
