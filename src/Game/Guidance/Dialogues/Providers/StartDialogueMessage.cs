using Halvorn.Core.Entities;
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Guidance.Dialogues.Providers;

/// <summary>The player has chosen what to say to somebody.</summary>
public sealed class StartDialogueMessage(object sender, IDialogueText dialogueText, GameEntity owner) : MessageBase(sender)
{
    public IDialogueText DialogueText => dialogueText;
    public GameEntity Owner => owner;
}
