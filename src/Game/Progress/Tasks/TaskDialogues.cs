using Halvorn.Core.Service;
using Halvorn.Engine.Logging;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Guidance.Dialogues;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Progress.Tasks;

/// <summary>Lets the characters speak before and after their tasks.</summary>
internal static class TaskDialogues
{
    /// <param name="dialogueId">A task goes on without a dialogue that isn't there.</param>
    /// <param name="then">
    /// Shows the popup about the task, with these flags: it comes by itself, unless somebody has just spoken of it. Then it follows at once.
    /// </param>
    public static void Play(MongoId? dialogueId, Action<PopupFlag> then)
    {
        if (dialogueId?.Value is { } id && ServiceLocator.GetService<IDialogueManager>() is { } dialogues)
            try
            {
                dialogues.StartDialogue(dialogues.GetDialogueById(id), then: () => then(PopupFlag.NotDefaultInputMode));
                return;
            }
            catch (KeyNotFoundException missing) { Log.Warning(missing.Message); }
        then(PopupFlag.Default);
    }
}
