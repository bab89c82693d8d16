/*
 * Adds to its progress when a listed dialogue ends while the condition listens; earlier ones don't
 * count, as it starts at 0.
 */
using System.ComponentModel;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Guidance.Dialogues;

namespace Halvorn.Fennic.Progress.Conditions.Story;

/// <summary>Counts how often one of some dialogues comes to its end.</summary>
public class AnyDialogueFinishedCondition : VOCondition
{
    [TypeConverter(typeof(CSVConverter))]
    public List<string> dialogue_ids { get => field ??= []; set; }

    public override string GetTaskText() => "";

    /// <summary>
    /// Each matching entry counts, so an id listed twice adds 2, and no match adds 0.
    /// </summary>
    protected override void Init() =>
        ListenTo<DialogueFinishedMessage>(message => AddProgress(dialogue_ids.Count(id => new MongoId(id) == message.Dialogue.Id)));

    protected override long CalcProgress() => 0;
}
