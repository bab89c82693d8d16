using Halvorn.Core.Service;
using Halvorn.Engine.Logging;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Guidance.Dialogues;

namespace Halvorn.Fennic.Progress.Tasks;

/// <summary>Lets the characters speak before and after their tasks.</summary>
internal static class TaskDialogues
{
    /// <summary>A task goes on without a dialogue that isn't there.</summary>
    public static void Play(MongoId? dialogueId)
    {
        if (dialogueId?.Value is not { } id || ServiceLocator.GetService<IDialogueManager>() is not { } dialogues) return;
        try { dialogues.StartDialogue(dialogues.GetDialogueById(id)); }
        catch (KeyNotFoundException missing) { Log.Warning(missing.Message); }
    }
}
