using System.Collections;
using System.ComponentModel;
using Halvorn.Core.Service;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Guidance.Dialogues;
using Halvorn.Fennic.Input.ContextMenus;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Lets the characters speak, as soon as the player has his hands free.</summary>
public class PlayDialogueAction : VOAction, IDialogueAction
{
    [TypeConverter(typeof(DialogueFieldConverter))]
    public string dialogue_id { get; set; } = "";

    public bool UseProvider { get; set; }

    public float DelaySeconds { get; set; }

    /// <summary>What comes along with it. It flies off when all has been said.</summary>
    internal IEnumerable<IVisualizableAction> Gifts { get; set; } = [];

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams) =>
        ServiceLocator.GetService<ICoroutineStarter>().StartCoroutine(Play());

    private IEnumerator Play()
    {
        if (DelaySeconds > 0) yield return Wait.Seconds(DelaySeconds);
        var dialogues = ServiceLocator.GetService<IDialogueManager>();
        while (dialogues.DialoguesBlocked) yield return null;
        dialogues.StartDialogue(dialogues.GetDialogueById(dialogue_id), then: Gifts.FlyOff);
        // It may have to wait until the player has closed his menu, which he has to see for that.
        if (dialogues.InDialogue) Bus.Publish(new SetContextMenuVisibilityMessage(this, visible: false));
    }
}
