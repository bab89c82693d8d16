using Halvorn.Fennic.Debug.Screenshots;

namespace Halvorn.Fennic.Features.Fuel;

/// <summary>Shows the packages of fuel for their picture.</summary>
internal sealed class FuelScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
        [Popup<BuyFuelNotification>(static () => new BuyFuelNotificationData())];
}
