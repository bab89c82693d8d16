/*
 * Walks through the lines of a dialogue and tells its listeners about each through events.
 * StartDialogue fills the queue and shows the first line, and each ProgressDialogue takes the next
 * one off. It doesn't stop by itself: when no line is left it returns false, and the caller has to
 * call StopDialogue, which raises the closing events.
 */
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Logging;
using Halvorn.Fennic.Ui.Audio;

namespace Halvorn.Fennic.Guidance.Dialogues;

/// <summary>Goes through one dialogue, line by line.</summary>
public class DialoguePlayer
{
    private readonly IMessageBus bus = ServiceLocator.GetService<IMessageBus>();
    private readonly IDialogueManager dialogues = ServiceLocator.GetService<IDialogueManager>();
    private readonly ISoundManager sounds = ServiceLocator.GetService<ISoundManager>();
    private Queue<IDialogueText> remaining = [];
    private IDialogueSpeaker? ownerSpeaker, previousSpeaker;
    private SpeakerPosition previousPosition;

    public IDialogueTemplate? CurrentDialogue { get; private set; }
    public IDialogueText? CurrentDialogueText { get; private set; }
    public bool DialogueFinished { get; private set; }
    /// <summary>
    /// Counts only lines not yet begun, so it is already false while the last one is showing.
    /// </summary>
    public bool HasPendingTexts => remaining.Count > 0;

    public event DialogueTextStateChanged? OnNewTextStarted;
    public event DialogueSpeakerChanged? OnSpeakerChanged;

    /// <summary>It has stopped, and right afterwards it is either finished or cancelled.</summary>
    public event DialogueStateChanged? OnDialogueStopped, OnDialogueFinished, OnDialogueCanceled;

    /// <param name="speaker">Who says the lines of the owner.</param>
    public virtual void StartDialogue(IDialogueTemplate dialogue, IDialogueSpeaker? speaker)
    {
        (CurrentDialogue, ownerSpeaker, DialogueFinished) = (dialogue, speaker, false);
        // Sent before the first line, so that whoever attaches to the player's events on this
        // message can still receive that line. CurrentDialogue is already set by then.
        bus.Publish(new DialoguePlayerStartedMessage(this, this));
        remaining = new(dialogue.texts);
        CurrentDialogueText = remaining.TryDequeue(out var first) ? first : null;
        ProgressDialogue(initialDialogueText: true);
    }

    /// <returns>False when there is no further line.</returns>
    public virtual bool ProgressDialogue(bool initialDialogueText = false, bool playSound = false)
    {
        // The first line was already taken off by StartDialogue; taking another here would skip
        // it.
        if (!initialDialogueText)
        {
            if (playSound) sounds.PlaySound("text_click");
            if (!remaining.TryDequeue(out var next))
            {
                Log.Info("[dialogues] no nextText found");
                return false;
            }
            CurrentDialogueText = next;
        }
        // Reached without a line only when the dialogue has none. No event is raised then, yet the
        // result is true.
        if (CurrentDialogueText is not { } line) return true;
        SetSpeaker(line);
        PlayDialogueSound();
        if (OnNewTextStarted is not null) Log.Info("[dialogues] new text started");
        OnNewTextStarted?.Invoke(line);
        return true;
    }

    public virtual void StopDialogue(bool canceled = false)
    {
        // Set before the events, so listeners already see the player as finished. A second call,
        // or one for a dialogue without lines, ends at the next check and raises nothing. The
        // current line and dialogue are cleared last, so listeners can still read them.
        DialogueFinished = true;
        if (CurrentDialogueText is null || CurrentDialogue is not { } dialogue) return;
        OnDialogueStopped?.Invoke(dialogue);
        (canceled ? OnDialogueCanceled : OnDialogueFinished)?.Invoke(dialogue);
        (CurrentDialogueText, CurrentDialogue) = (null, null);
    }

    /// <summary>For a player that gives the speakers voices.</summary>
    protected virtual void PlayDialogueSound() { }

    private void SetSpeaker(IDialogueText line)
    {
        // The owner is not looked up by name but is the speaker given to StartDialogue, which may
        // be null.
        var speaker = line.speaker == SpeakerName.Owner ? ownerSpeaker : dialogues.GetSpeaker(line.speaker);
        // Raised before the line itself, and repeated for a missing speaker. An owner whose own
        // name isn't SpeakerName.Owner also counts as a change in each of his lines, while other
        // speakers need a new face or position.
        if (speaker is null || speaker != previousSpeaker || speaker.SpeakerName != line.speaker || line.position != previousPosition)
            OnSpeakerChanged?.Invoke(speaker, line.position);
        (previousSpeaker, previousPosition) = (speaker, line.position);
    }
}
