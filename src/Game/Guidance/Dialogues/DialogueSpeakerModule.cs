/*
 * Enters itself as a speaker with the dialogue manager on construction and leaves on Dispose.
 * Without Dispose the manager would keep the module in its list, and GetSpeaker could still return
 * it after its entity is gone.
 */
using Halvorn.Core.Entities;
using SkiaSharp;

namespace Halvorn.Fennic.Guidance.Dialogues;

/// <summary>Lets an entity speak in dialogues for as long as it exists.</summary>
public class DialogueSpeakerModule : DialogueSpeaker, IGameEntityModule, IDisposable
{
    private readonly IDialogueManager dialogues;

    public DialogueSpeakerModule(SKColor color, SpeakerName name, IDialogueManager dialogues, SKColor? overlayColor = null)
        : base(name, color, overlayColor)
    {
        this.dialogues = dialogues;
        dialogues.RegisterDialogueSpeaker(this);
    }

    public virtual GameEntity Owner { get; set; } = null!;

    public virtual void Dispose()
    {
        dialogues.DeregisterDialogueSpeaker(this);
        GC.SuppressFinalize(this);
    }
}
