namespace Halvorn.Fennic.Guidance.Dialogues;

/// <summary>Plays what the characters say, one dialogue after the other.</summary>
public interface IDialogueManager
{
    /// <exception cref="KeyNotFoundException">There is no such dialogue.</exception>
    IDialogueTemplate GetDialogueById(string id);

    /// <summary>It is played when it is its turn.</summary>
    void StartDialogue(IDialogueTemplate dialogue);

    bool IsDialogueFinished(string id);
}
