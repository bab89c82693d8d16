using Halvorn.Fennic.Debug.Screenshots;

namespace Halvorn.Fennic.Input.Construction;

/// <summary>Shows the popup that speeds up a building site for its picture.</summary>
internal sealed class ConstructionScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        Popup<AccelerateEntityConstructionNotification>(static () =>
        {
            var site = FirstEnclosure.Owner.GetModule<EntityConstructionModule>()!;
            site.StartConstruction();
            return new AccelerateEntityConstructionNotificationData(site);
        }),
    ];
}
