using Halvorn.Fennic.Debug.Screenshots;

namespace Halvorn.Fennic.Progress.ZazLevels;

/// <summary>Shows the ladder of ranks for its picture.</summary>
internal sealed class ZazLevelScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps => [new(typeof(ZazLevelWindow))];
}
