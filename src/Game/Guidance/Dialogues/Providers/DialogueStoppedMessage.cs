/*
 * Carries the dialogue that ended, its provider and the entity that spoke, which the sender passes
 * separately instead of leaving it to the provider's Owner.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Guidance.Dialogues.Providers;

/// <summary>Somebody has stopped talking.</summary>
public sealed class DialogueStoppedMessage(
    object sender, IDialogueTemplate dialogue, IDialogueProvider dialogueProvider, GameEntity speaker) : MessageBase(sender)
{
    public IDialogueTemplate Dialogue => dialogue;
    public IDialogueProvider DialogueProvider => dialogueProvider;
    public GameEntity Speaker => speaker;
}
