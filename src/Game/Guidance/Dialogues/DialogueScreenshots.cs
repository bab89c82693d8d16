using Halvorn.Core.Service;
using Halvorn.Engine.Logging;
using Halvorn.Fennic.Debug.Screenshots;

namespace Halvorn.Fennic.Guidance.Dialogues;

/// <summary>Lets nobody talk while the pictures are taken.</summary>
internal sealed class DialogueScreenshots : ScreenshotCatalogue
{
    private bool cleared;

    public override IEnumerable<ScreenshotDebugWrapper> Steps => [];

    public override void ClearScreen()
    {
        if (ServiceLocator.GetService<IDialogueManager>().DialoguePlayer is { } player) player.StopDialogue();
        // The screen is cleared for each picture, and mostly nobody speaks: to be told once is enough.
        else if (!cleared) Log.Warning("DIALOG IS NULL");
        cleared = true;
    }
}
