using Halvorn.Engine.Rendering;

namespace Halvorn.Fennic.Guidance.Dialogues;

/// <summary>Plays what the characters say, one dialogue after the other.</summary>
public interface IDialogueManager
{
    /// <summary>The player is in the middle of something.</summary>
    bool DialoguesBlocked { get; }

    bool InDialogue { get; }

    /// <summary>The main camera when the last dialogue began.</summary>
    CameraView? DialogueCamera { get; }

    /// <summary>None before the first dialogue.</summary>
    DialoguePlayer? DialoguePlayer { get; }

    /// <summary>It was read to its end, or skipped.</summary>
    event DialogueStateChanged? OnDialogueFinished;

    /// <exception cref="KeyNotFoundException">There is no such dialogue.</exception>
    IDialogueTemplate GetDialogueById(string id);

    /// <summary>It is played when it is its turn.</summary>
    /// <param name="dialogue">What the characters say.</param>
    /// <param name="ofScene">It belongs to the cutscene that plays, for whose end all others wait.</param>
    /// <param name="then">Follows before anybody else has his turn.</param>
    void StartDialogue(IDialogueTemplate dialogue, bool ofScene = false, Action? then = null);

    void RegisterDialogueSpeaker(IDialogueSpeaker speaker);

    void DeregisterDialogueSpeaker(IDialogueSpeaker speaker);

    IDialogueSpeaker? GetSpeaker(SpeakerName name);

    /// <summary>True from its first line on: who quits in the middle of it doesn't miss what waits for it.</summary>
    bool IsDialogueFinished(string id);

    void AddFinishedDialogue(string id);
}
