using Halvorn.Fennic.Server.Features.Dialogues;
using Halvorn.Fennic.Server.Features.Tasks;

namespace Halvorn.Fennic.Server.Features.Triggers;

/// <summary>
/// What happens by itself as soon as its conditions are met: the table "triggers", and one for each task that begins when those before it
/// are done.
/// </summary>
internal sealed class TriggerTemplates(Tables tables, TaskTemplates tasks) : IFeature
{
    [Templates("triggers")]
    public IEnumerable<object> GetTriggers() =>
    [
        .. tables.Read<Row>("triggers").Select(row => new
        {
            _id = row.Id, row.Conditions, Actions = row.Actions.Select(WithDialogueId), row.Repeating,
        }),
        .. from task in tasks.Rows
           where task.Type is TaskType.Task or TaskType.ZazLevel or TaskType.Challenge or TaskType.Event
           let begin = task.Type is TaskType.Challenge or TaskType.Event ? "CreateTaskAction" : "CreateTaskAndAcceptAction"
           select new
           {
               _id = $"trigger_{task.Id}",
               Conditions = StartOf(task),
               Actions = (Entry[])[Entry.Parse($"{begin} task_template_id={task.Id}")],
               Repeating = false,
           },
    ];

    private static IEnumerable<Entry> StartOf(TaskRow task) =>
    [
        Entry.Parse($"LevelReachedCondition target={task.Level}"),
        .. task.After.Select(earlier => Entry.Parse(task.Type == TaskType.Event
            ? $"EventActiveCondition event_id={earlier}" : $"TaskFinishedCondition task_template_id={earlier}")),
    ];

    private static Entry WithDialogueId(Entry action) =>
        action.Text("dialogue_id") is { } dialogue ? action.With("dialogue_id", DialogueTemplates.IdOf(dialogue)) : action;

    private sealed record Row(string Id, IReadOnlyList<Entry> Conditions, IReadOnlyList<Entry> Actions, bool Repeating);
}
