/*
 * Carries a new dialogue together with the provider that has it, both handed on just as the
 * constructor got them.
 */
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Guidance.Dialogues.Providers;

/// <summary>Somebody has something new to say.</summary>
public sealed class DialogueAddedMessage(object sender, IDialogueTemplate dialogue, IDialogueProvider dialogueProvider)
    : MessageBase(sender)
{
    public IDialogueTemplate Dialogue => dialogue;
    public IDialogueProvider DialogueProvider => dialogueProvider;
}
