using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Guidance.Dialogues;

/// <summary>A dialogue has been played to its end.</summary>
public sealed class DialogueFinishedMessage(object sender, IDialogueTemplate dialogue) : MessageBase(sender)
{
    public IDialogueTemplate Dialogue => dialogue;
}
