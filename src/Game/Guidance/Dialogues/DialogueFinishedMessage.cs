using Halvorn.Core.Messages;
using Halvorn.Fennic.Guidance.Dialogues.Providers;

namespace Halvorn.Fennic.Guidance.Dialogues;

/// <summary>A dialogue was read to its end, or skipped.</summary>
public sealed class DialogueFinishedMessage(object sender, IDialogueTemplate dialogue, IDialogueProvider? dialogueProvider = null)
    : MessageBase(sender)
{
    public IDialogueTemplate Dialogue => dialogue;
    public IDialogueProvider? DialogueProvider => dialogueProvider;
}
