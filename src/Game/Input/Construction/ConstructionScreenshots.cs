using Halvorn.Core.Service;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;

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
