using Halvorn.Fennic.Guidance.Dialogues;

namespace Halvorn.Fennic.Progress.Conditions.Story;

/// <summary>Holds except from the start of a dialogue to its end.</summary>
public class NotInDialogueCondition : VOCondition
{
    public override string GetTaskText() => "";

    protected override void Init()
    {
        ListenTo<DialoguePlayerStartedMessage>(_ => Progress = 0);
        ListenTo<DialogueFinishedMessage>(_ => Progress = 1);
    }

    protected override long CalcProgress() => 1;
}
