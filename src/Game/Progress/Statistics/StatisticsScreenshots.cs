using Halvorn.Fennic.Debug.Screenshots;

namespace Halvorn.Fennic.Progress.Statistics;

/// <summary>Shows the zoo's statistics for their picture.</summary>
internal sealed class StatisticsScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps => [new(typeof(ZazStatisticsWindow))];
}
