using Halvorn.Core.Service;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Park.Instances;

namespace Halvorn.Fennic.Features.TreasureChests;

/// <summary>Opens the first treasure chest of the park, if there is one, for the picture of its wheel.</summary>
internal sealed class TreasureChestScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps => [new(typeof(TreasureChestWaitingPopup), Open) { Place = 12 }];

    private static void Open() => ServiceLocator.GetService<IInstanceManager>().Own.EntityManager.GetEntities()
        .Select(static entity => entity.GetModule<TreasureChestModule>()).FirstOrDefault(static chest => chest is not null)?.ClaimTreasure();
}
