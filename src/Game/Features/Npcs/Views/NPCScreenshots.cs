using Halvorn.Fennic.Debug.Screenshots;

namespace Halvorn.Fennic.Features.Npcs.Views;

/// <summary>Opens the window of guests for its picture.</summary>
internal sealed class NPCScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps => [new(typeof(NPCWindow))];
}
