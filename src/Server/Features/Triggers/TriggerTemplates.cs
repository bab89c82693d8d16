using Halvorn.Fennic.Server.Features.Dialogues;
using Halvorn.Fennic.Server.Features.Tasks;

namespace Halvorn.Fennic.Server.Features.Triggers;

/// <summary>
/// What happens by itself as soon as its conditions are met: the table "triggers", and one for each task that begins when those before it
/// are done.
/// </summary>
internal sealed class TriggerTemplates(Tables tables, TaskTemplates tasks, ServerOptions options) : IFeature
{
    private readonly OrderedDictionary<string, Trigger> triggers = new(
        tables.Read<Trigger>("triggers")
            .Where(row => options.Guidance || !row.Actions.Any(Interrupts))
            .Select(row => row with { Actions = [.. row.Actions.Select(WithDialogueId)] })
            .Concat(tasks.Rows.Where(task => options.Story && (task.IsTimed || task.Type is TaskType.Task or TaskType.ZazLevel))
                .Select(Beginning))
            .Select(trigger => KeyValuePair.Create(trigger.Id, trigger)));

    public Trigger this[string id] => Find(id) ?? throw new Refusal($"There is no trigger \"{id}\".");

    /// <returns>None if there is no such trigger any more.</returns>
    public Trigger? Find(string id) => triggers.GetValueOrDefault(id);

    /// <summary>Each in its order.</summary>
    public ILookup<string, Trigger> Series =>
        field ??= triggers.Values.Where(trigger => trigger.Series is not null).ToLookup(trigger => trigger.Series!);

    [Templates("triggers")]
    public IEnumerable<Trigger> GetTriggers() => triggers.Values;

    /// <summary>The id of the trigger that offers a task.</summary>
    public static string BeginningOf(TaskRow task) => $"trigger_{task.Id}";

    private static Trigger Beginning(TaskRow task)
    {
        // A player chooses himself when to run against the clock.
        var begin = task.Minutes > 0 ? "CreateTaskAction" : "CreateTaskAndAcceptAction";
        return new(BeginningOf(task), [.. StartOf(task)], [Entry.Parse($"{begin} task_template_id={task.Id}")], Repeating: false);
    }

    private static IEnumerable<Entry> StartOf(TaskRow task) =>
    [
        Entry.Parse($"LevelReachedCondition target={task.Level}"),
        // The very first one comes after the welcome, and not while the player may still leave the loading screen unseen.
        .. task is { Level: 1, After: [] } ? [Entry.Parse("GameStartCompletedCondition")] : Array.Empty<Entry>(),
        .. task.After.Select(earlier => Entry.Parse(task.Type == TaskType.Event
            ? $"EventActiveCondition event_id={earlier}" : $"TaskFinishedCondition task_template_id={earlier}")),
    ];

    private static bool Interrupts(Entry action) => action.Type is "PlayDialogueAction" or "StartCutsceneAction" or "ShowTipAction";

    private static Entry WithDialogueId(Entry action) =>
        action.Text("dialogue_id") is { } dialogue ? action.With("dialogue_id", DialogueTemplates.IdOf(dialogue)) : action;
}
