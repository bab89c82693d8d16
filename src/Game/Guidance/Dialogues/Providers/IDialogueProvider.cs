using Halvorn.Core.Entities;

namespace Halvorn.Fennic.Guidance.Dialogues.Providers;

/// <summary>Somebody in the park whom the player can talk to.</summary>
public interface IDialogueProvider
{
    GameEntity Owner { get; }
    DialogueProviderType DialogueProviderType { get; }
    string DialogueProviderId { get; }
    string DialogueProviderName { get; }
    IReadOnlyList<IDialogueTemplate> ActiveDialogueTemplates { get; }
    IReadOnlyList<IDialogue> ActiveDialogues { get; }

    void DialogueStarted();

    void DialogueEnded();
}
