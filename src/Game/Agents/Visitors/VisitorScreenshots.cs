using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Agents.Visitors;

/// <summary>Shows the popups about visitors for their pictures.</summary>
internal sealed class VisitorScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        Popup<NewVisitorNotification>(static () =>
            new NewVisitorNotificationData { Content = Loca.Get("popup_new_visitor_text", "visitors", "12") }) with { Place = 10 },
        Popup<VisitorInfoNotification>(static () => new StandardNotificationData(true)) with { Place = 11 },
    ];
}
