/*
 * Marks a dialogue as finished in the dialogue manager and names it under "dialogue_id" in the
 * transfer data. The manager runs this when the dialogue appears, not at its end.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;

namespace Halvorn.Fennic.Guidance.Dialogues;

/// <summary>Notes that the player has come to a dialogue.</summary>
public sealed class DialogueFinishedCommand(IDialogueTemplate dialogue) : AbstractCommand, IUnasked
{
    public override string CommandName => "dialogueFinished";

    protected override void ExecuteCommand() => ServiceLocator.GetService<IDialogueManager>().AddFinishedDialogue($"{dialogue.Id}");

    protected override void AddTransferData(Dictionary<string, object?> data) => data.Add("dialogue_id", dialogue.Id);
}
