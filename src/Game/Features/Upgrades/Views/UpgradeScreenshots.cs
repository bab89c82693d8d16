using Halvorn.Fennic.Debug.Screenshots;

namespace Halvorn.Fennic.Features.Upgrades.Views;

/// <summary>Shows the window of upgrades for its picture.</summary>
internal sealed class UpgradeScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps => [new(typeof(UpgradeWindow))];
}
