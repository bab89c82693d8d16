using Halvorn.Fennic.Debug.Screenshots;

namespace Halvorn.Fennic.Features.Rehab.Offers;

/// <summary>Shows the offer of the Animal Hospital for its picture.</summary>
internal sealed class RehabScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps => [new(typeof(RehabShopWindow))];
}
