using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Guidance.Dialogues.Providers;

/// <summary>What the player can say to somebody has changed.</summary>
public sealed class RefreshDialogueOptionsMessage(
    object sender, IReadOnlyList<IDialogueText> dialogueTexts, IDialogueProvider dialogueProvider) : MessageBase(sender)
{
    public IReadOnlyList<IDialogueText> DialogueTexts => dialogueTexts;
    public IDialogueProvider DialogueProvider => dialogueProvider;
}
