/*
 * Keeps the dialogues that are waiting and plays them one at a time through the UI queue.
 * StartDialogue stores a request and enters the queue; ShowNext picks a request that suits the
 * moment and gives it to a fresh DialoguePlayer; Finish announces the end and frees the queue.
 * InDialogue bars a second dialogue between ShowNext and Finish. The manager also finds speakers
 * by name and remembers which dialogues the player has come to.
 */
using Halvorn.Core.Application;
using Halvorn.Core.Input;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Templates;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Queue;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Guidance.Dialogues;

/// <inheritdoc cref="IDialogueManager"/>
public class DialogueManager(IMessageBus messageBus, IUIManager uiManager, IInputManager inputManager)
    : InitializableService(messageBus), IDialogueManager, IUIProvider, ITemplateRequester
{
    private readonly List<IDialogueSpeaker> speakers =
        [.. DialogueSpeakerConfig.BaseSpeakers, .. DialogueSpeakerConfig.SpeakerAlternatives];

    private readonly List<(IDialogueTemplate Dialogue, bool OfScene, Action? Then)> requested = [];
    /// <summary>
    /// Empty until the response to GetRequest arrives; up to then GetDialogueById throws for each
    /// id.
    /// </summary>
    private List<VODialogueTemplate> templates = [];
    private HashSet<string> finished = [];

    /// <summary>What the dialogue that plays leads to.</summary>
    private Action? follows;

    public override int PriorityNum => 3;
    public int Priority => 1;
    public virtual bool DialoguesBlocked => !inputManager.IsDefaultInputMode();
    public bool InDialogue { get; private set; }
    public CameraView? DialogueCamera { get; private set; }
    public DialoguePlayer? DialoguePlayer { get; private set; }

    public event DialogueStateChanged? OnDialogueFinished;

    public virtual ITemplateRequest GetRequest() =>
        new TemplateRequest<GetDialoguesResponse>(OnGetDialoguesResult, "dialogues", "getDialogues");

    /// <summary>
    /// Matches the id or the name. A null id matches nothing, not even a template without a name,
    /// and so ends in the exception.
    /// </summary>
    public virtual IDialogueTemplate GetDialogueById(string? id) =>
        templates.Find(dialogue => id is not null && (dialogue.Id == id || dialogue.Name == id))
        ?? throw new KeyNotFoundException($"Could not find dialogue with id '{id ?? "<NULL>"}'");

    /// <summary>
    /// The action in "then" runs after the dialogue has finished, but not if it is cut off by
    /// EndPlayer.
    /// </summary>
    public virtual void StartDialogue(IDialogueTemplate dialogue, bool ofScene = false, Action? then = null)
    {
        if (dialogue.texts.Count == 0)
        {
            // Nobody could click it away.
            new DialogueFinishedCommand(dialogue).Execute();
            Bus.Publish(new DialogueFinishedMessage(this, dialogue));
            OnDialogueFinished?.Invoke(dialogue);
            then?.Invoke();
            return;
        }
        // Portraits take a moment, so all are ordered now.
        foreach (var line in dialogue.texts) IconUtils.GetIcon(GetSpeaker(line.speaker)?.Portrait);
        requested.Add((dialogue, ofScene, then));
        uiManager.AddToQueue(this);
    }

    public virtual bool ShowNext(out int index, out Type? uiElementType)
    {
        (index, uiElementType) = (0, GetType());
        // During a cutscene all others wait who have something to say.
        var inScene = PopupManager.Instance is { HoldsBack: true };
        // Within a scene only the input mode can hold a dialogue back, while outside of one the
        // moment must be free.
        if (InDialogue || (inScene ? DialoguesBlocked : !FreeMoment.IsFree)) return false;
        // Takes the oldest request of the fitting kind and leaves the others in their order. If an
        // ordinary one waits at 0 and one of the scene at 1, index 1 is taken during a cutscene.
        var next = requested.FindIndex(request => request.OfScene == inScene);
        if (next < 0) return false;
        (var dialogue, _, follows) = requested[next];
        requested.RemoveAt(next);
        DialogueCamera = World.Current.System<RenderStage>().MainCamera;
        // By now "follows" belongs to the new dialogue. An older player must lose its link to
        // Finish first, or its end would set off the wrong action.
        ResetPlayer();
        InDialogue = true;
        // There is no owner here, so lines spoken by SpeakerName.Owner come without a speaker.
        DialoguePlayer!.StartDialogue(dialogue, null);
        // What this sets off has to find the screen taken, and the queue notes that only when it has its answer.
        uiManager.OnNextUIShown += Report;
        return true;

        void Report(object? sender, EventArgs e)
        {
            // Detached at its first call, or each later element of the queue would report this
            // dialogue again.
            uiManager.OnNextUIShown -= Report;
            new DialogueFinishedCommand(dialogue).Execute();
        }
    }

    /// <summary>
    /// True if there is no player yet or the last one has stopped; the dialogue passed in makes no
    /// difference.
    /// </summary>
    public virtual bool MayInterrupt(IDialogueTemplate dialogue) => DialoguePlayer is not { DialogueFinished: false };

    public virtual void RegisterDialogueSpeaker(IDialogueSpeaker speaker)
    {
        if (!speakers.Contains(speaker)) speakers.Add(speaker);
    }

    public virtual void DeregisterDialogueSpeaker(IDialogueSpeaker speaker) => speakers.Remove(speaker);

    /// <summary>
    /// The first match wins, and the configured speakers stand at the front. One registered later
    /// under the same name is not found while the earlier one is in the list.
    /// </summary>
    public virtual IDialogueSpeaker? GetSpeaker(SpeakerName name) => speakers.Find(speaker => speaker.SpeakerName == name);

    public virtual bool IsDialogueFinished(string id) => finished.Contains(id);

    public virtual void AddFinishedDialogue(string id) => finished.Add(id);

    protected override void InitializeSelf()
    {
        // DeInitializeSelf cuts a dialogue off without Finish, which would have cleared this flag.
        // If it stayed set, ShowNext would refuse every request.
        InDialogue = false;
        // The received data replaces the whole set, including what was added before it came.
        AddSubscribtionForCleanup(Bus.Subscribe<UserDataReceivedMessage>(message => finished = [.. message.UserData.FinishedDialogues]));
        IsInitializedSelf = true;
    }

    protected override void DeInitializeSelf()
    {
        requested.Clear();
        EndPlayer();
    }

    private void OnGetDialoguesResult(GetDialoguesResponse result, bool cached) => templates = result.Dialogues;

    private void ResetPlayer()
    {
        EndPlayer();
        DialoguePlayer = new();
        DialoguePlayer.OnDialogueFinished += Finish;
    }

    /// <summary>What is cut off has not been finished, be it in its last line.</summary>
    private void EndPlayer()
    {
        if (DialoguePlayer is not { } player) return;
        // Detached before the stop: in the last line nothing is pending, so the player raises
        // OnDialogueFinished, and Finish would then publish the end and run "follows".
        player.OnDialogueFinished -= Finish;
        if (!player.DialogueFinished) player.StopDialogue(canceled: player.HasPendingTexts);
    }

    private void Finish(IDialogueTemplate dialogue)
    {
        // The message goes out while InDialogue is still true. The event and the action follow
        // once it is false, so they can bring up something new, and the queue is told last.
        Bus.Publish(new DialogueFinishedMessage(this, dialogue));
        InDialogue = false;
        OnDialogueFinished?.Invoke(dialogue);
        follows?.Invoke();
        // An error may lie over it, so it is not always what came last.
        uiManager.UIElementRemoved(GetType());
    }
}
