using Halvorn.Core.Service;
using Halvorn.Fennic.Debug.Screenshots;

namespace Halvorn.Fennic.Guidance.Tips;

/// <summary>Shows the popup and the window of tips for their pictures.</summary>
internal sealed class TipScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        Popup<TipNotification>(static () => new TipNotificationData
        {
            Tip = ServiceLocator.GetService<ITipManager>().GetTips().First(static tip => !string.IsNullOrEmpty(tip.Steps[0].Image)),
        }),
        new(typeof(TipWindow)),
    ];
}
