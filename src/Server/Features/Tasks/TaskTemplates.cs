/*
 * Reads the task table once and gives it out in several forms: as rows for the server's own rules,
 * as templates and texts for the game, and as the state of one player's task. Templates and
 * player's tasks share the helpers at the end, so a change there alters both.
 */
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Tasks;
using Halvorn.Fennic.Server.Features.Dialogues;

namespace Halvorn.Fennic.Server.Features.Tasks;

/// <summary>Everything that the characters ask of a player.</summary>
internal sealed class TaskTemplates(Tables tables, DialogueTemplates dialogues) : IFeature
{
    /// <summary>
    /// Keeps the order of the table for Rows while still finding a row by its id. Two rows with one
    /// id make the constructor throw.
    /// </summary>
    private readonly OrderedDictionary<string, TaskRow> rows =
        new(tables.Read<TaskRow>("tasks").Select(row => KeyValuePair.Create(row.Id, row)));

    public IReadOnlyList<TaskRow> Rows => rows.Values;

    /// <summary>
    /// Throws for an unknown id, so a task kept by a player whose row may be gone needs Has first,
    /// as in TaskBook.Of.
    /// </summary>
    public TaskRow this[string id] => rows.GetValueOrDefault(id) ?? throw new Refusal($"There is no task \"{id}\".");

    public bool Has(string id) => rows.ContainsKey(id);

    /// <summary>
    /// Season tasks are in neither list.
    /// </summary>
    [Templates("tasks")]
    public object GetTaskData() => new
    {
        Templates = Rows.Where(task => task.Type is not (TaskType.Daily or TaskType.SeasonPass)).Select(Template),
        Daily = Rows.Where(task => task.Type == TaskType.Daily).Select(Template),
    };

    /// <summary>
    /// Shows the row before anything is drawn for a player: the rewards are all those of the table,
    /// whatever their chance, and a target is the least of its range.
    /// </summary>
    public object Template(TaskRow task) => new
    {
        _id = task.Id,
        Conditions = task.Conditions.Select(AtLeast),
        AcceptInfo = AcceptInfo(task),
        RedeemInfo = RedeemInfo(task, task.Rewards),
        TimeSpanMinutes = task.Minutes,
        TaskType = TypeInGame(task),
        task.Provider,
        ParkTypes = Enum.GetValues<ParkType>(),
    };

    /// <summary>A player's task as the game reads it.</summary>
    public object Told(OpenTask task)
    {
        var row = this[task.TemplateId];
        // Just one of the two template ids is set, which tells a daily task from the others.
        // Conditions carry the player's own targets, and rewards come from the row only if none
        // were drawn for him.
        return new
        {
            _id = task.Id,
            TaskTemplateId = row.Type == TaskType.Daily ? null : row.Id,
            DailyTaskTemplateId = row.Type == TaskType.Daily ? row.Id : null,
            ProviderId = row.Provider,
            task.State,
            Flags = row.IsGenerated ? [TaskFlag.Generated] : Array.Empty<TaskFlag>(),
            task.Follow,
            task.Read,
            task.Conditions,
            AcceptInfo = AcceptInfo(row),
            RedeemInfo = RedeemInfo(row, task.Rewards ?? row.Rewards),
            TaskType = TypeInGame(row),
            task.ExpirationTime,
            ParkTypes = Enum.GetValues<ParkType>(),
        };
    }

    /// <summary>Tasks of the season share all texts but their names.</summary>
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
            yield return new Text($"{key}_description", task.TextEn, task.TextDe);
            yield return new Text($"{key}_redeem_text", task.ThanksEn, task.ThanksDe);
            // Event tasks are timed too, so they also get a key that begins with "challenge".
            if (task.IsTimed) yield return new Text($"challenge_{task.Id}_progress_text", "done", "geschafft");
        }
    }

    private object AcceptInfo(TaskRow task) => new { Actions = task.AcceptActions, DialogueId = dialogues.Find($"dialogue_{task.Id}") };

    private object RedeemInfo(TaskRow task, IReadOnlyList<Entry> rewards) =>
        new { Actions = rewards, DialogueId = dialogues.Find($"dialogue_{task.Id}_done") };

    /// <summary>
    /// The game is told that a daily task is a plain one.
    /// </summary>
    private static TaskType TypeInGame(TaskRow task) => task.Type == TaskType.Daily ? TaskType.Task : task.Type;

    /// <summary>
    /// A target of "6..30" becomes 6; a fixed one stays as it is.
    /// </summary>
    private static Entry AtLeast(Entry condition) =>
        TargetRange.Of(condition) is { } range ? condition.With("target", range.Least) : condition;
}
