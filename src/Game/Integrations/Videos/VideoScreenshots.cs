using Halvorn.Fennic.Debug.Screenshots;

namespace Halvorn.Fennic.Integrations.Videos;

/// <summary>Shows the daily videos' window for its picture.</summary>
internal sealed class VideoScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps => [new(typeof(AdsOverviewWindow))];
}
