using System.Globalization;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Server.Features.Dialogues;

namespace Halvorn.Fennic.Server.Features.Tasks;

/// <summary>Everything that the characters ask of a player.</summary>
internal sealed class TaskTemplates(Tables tables, DialogueTemplates dialogues) : IFeature
{
    public IReadOnlyList<TaskRow> Rows { get; } = tables.Read<TaskRow>("tasks");

    [UserRecord] public IReadOnlySet<string> RedeemedTasks(Player player) => player.Get<FinishedTasks>().Redeemed;

    [Templates("tasks")]
    public object GetTaskData() => new
    {
        Templates = Rows.Where(task => task.Type is not (TaskType.Daily or TaskType.SeasonPass)).Select(Template),
        Daily = Rows.Where(task => task.Type == TaskType.Daily).Select(Template),
    };

    public object Template(TaskRow task) => new
    {
        _id = task.Id,
        Conditions = task.Conditions.Select(AtLeast),
        AcceptInfo = new { Actions = task.AcceptActions, DialogueId = dialogues.Find($"dialogue_{task.Id}") },
        RedeemInfo = new { Actions = task.Rewards },
        TimeSpanMinutes = task.Minutes,
        TaskType = task.Type == TaskType.Daily ? TaskType.Task : task.Type,
        task.Provider,
        ParkTypes = Enum.GetValues<ParkType>(),
    };

    /// <summary>The target of a daily task is drawn from a range, "6..30", when a player gets it.</summary>
    private static Entry AtLeast(Entry condition) =>
        condition.Text("target")?.Split("..") is [var least, _]
            ? condition.With("target", int.Parse(least, CultureInfo.InvariantCulture)) : condition;

    /// <summary>Tasks of the season share all texts but their names. The amount of a daily task stands beside its text.</summary>
    [Texts]
    public IEnumerable<Text> GetTexts()
    {
        foreach (var task in Rows)
        {
            var key = task.Type switch
            {
                TaskType.SeasonPass => $"seasonpass_task_{task.Id}",
                TaskType.Daily => $"daily_task_{task.Id}",
                _ => $"task_{task.Id}",
            };
            yield return new Text($"{key}_name", task.NameEn, task.NameDe);
            if (task.Type == TaskType.SeasonPass) continue;
            yield return new Text($"{key}_description", task.TextEn.Replace("{amount} ", ""), task.TextDe.Replace("{amount} ", ""));
            yield return new Text($"{key}_redeem_text", task.ThanksEn, task.ThanksDe);
        }
    }
}
