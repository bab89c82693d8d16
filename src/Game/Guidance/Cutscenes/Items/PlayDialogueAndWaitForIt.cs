/*
 * Pauses the timeline, starts a dialogue as part of the scene and resumes when the message of its
 * end arrives. An unknown id is only logged, and the timeline is never paused for it.
 */
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Timelines;
using Halvorn.Fennic.Guidance.Dialogues;

namespace Halvorn.Fennic.Guidance.Cutscenes.Items;

/// <summary>Holds the scene while the characters speak. Without such a dialogue it just goes on.</summary>
public class PlayDialogueAndWaitForIt : TimelineItem
{
    private MessageSubscriptionToken? token;

    public string DialogueId { get; set; } = "";

    protected override void OnBegin()
    {
        var dialogues = ServiceLocator.GetService<IDialogueManager>();
        IDialogueTemplate dialogue;
        try { dialogue = dialogues.GetDialogueById(DialogueId); }
        catch (KeyNotFoundException missing)
        {
            Log.Missing(missing.Message);
            return;
        }
        Timeline.Pause();
        // Subscribed before StartDialogue, since a dialogue without lines publishes its end from
        // inside that call, and a later subscription would miss it and leave the timeline paused.
        token = ServiceLocator.GetService<IMessageBus>().Subscribe<DialogueFinishedMessage>(message =>
        {
            if (message.Dialogue.Id != dialogue.Id) return;
            token?.Dispose();
            Timeline.Play();
        });
        dialogues.StartDialogue(dialogue, ofScene: true);
    }

    protected override void OnDisable() => token?.Dispose();
}
