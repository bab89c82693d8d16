using System.ComponentModel;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Guidance.Dialogues;

namespace Halvorn.Fennic.Progress.Conditions.Story;

/// <summary>A dialogue has been played to its end, now or earlier.</summary>
public class DialogueFinishedCondition : StateCondition<DialogueFinishedMessage>
{
    [TypeConverter(typeof(DialogueFieldConverter))]
    public string dialogue_id { get; set; } = "";

    protected override bool IsSo => FindService<IDialogueManager>()?.IsDialogueFinished(dialogue_id) == true;
}
