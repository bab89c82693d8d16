using System.Collections;
using Halvorn.Core.Service;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Park.Instances;

namespace Halvorn.Fennic.Features.TreasureChests;

/// <summary>Opens the first treasure chest of the park, if there is one, for the pictures of its wheel.</summary>
internal sealed class TreasureChestScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
        [new(typeof(TreasureChestWaitingPopup), () => Run.Start(TurnWheel(Run)), Delay: 20, Skip: true)];

    /// <summary>The popup closes only after the wheel has stopped.</summary>
    private static IEnumerator TurnWheel(ScreenshotRun run)
    {
        if (ServiceLocator.GetService<IInstanceManager>().Own.EntityManager.GetEntities()
            .Select(static entity => entity.GetModule<TreasureChestModule>()).FirstOrDefault(static chest => chest is not null) is not { } chest) yield break;
        chest.ClaimTreasure();
        yield return run.Shoot(nameof(TreasureChestWaitingPopup), 2);
        var wheel = World.Current.Find<TreasureChestWaitingPopup>()!;
        wheel.StartSpinning();
        yield return Wait.Until(() => wheel.CloseButton.ActiveSelf);
        yield return run.Shoot($"{nameof(TreasureChestWaitingPopup)}_Won");
        wheel.Close();
    }
}
