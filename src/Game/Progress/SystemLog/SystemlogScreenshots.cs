using Halvorn.Fennic.Debug.Screenshots;

namespace Halvorn.Fennic.Progress.SystemLog;

/// <summary>Shows the player's log for its picture.</summary>
internal sealed class SystemlogScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps => [new(typeof(SystemlogWindow))];
}
