using Halvorn.Fennic.Debug.Screenshots;

namespace Halvorn.Fennic.Features.Upgrades.Views;

/// <summary>The window of upgrades has no picture: it belongs to a building.</summary>
internal sealed class UpgradeScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps => [new(typeof(UpgradeWindow))];
}
