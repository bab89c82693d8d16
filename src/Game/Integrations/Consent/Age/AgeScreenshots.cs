using System.Collections;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Debug.Screenshots;
using Marvet.Services.Core;

namespace Halvorn.Fennic.Integrations.Consent.Age;

/// <summary>Shows the question for the age, which is no popup of the game's own.</summary>
internal sealed class AgeScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps => [];

    public override IEnumerator Sweep()
    {
        var service = ServiceManager.GetService<SDKConsentService>();
        var popup = Template.Load(service.AgePopup).Create(service.Object);
        popup.Find<SDKAgeVerificationPopup>()!.Setup(static () => { });
        yield return Run.Shoot(nameof(SDKAgeVerificationPopup));
        popup.Destroy();
    }
}
