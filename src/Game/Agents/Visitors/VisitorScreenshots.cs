/*
 * Lists the visitor popups for the screenshot tool, each with the data it opens with, and puts the
 * current popularity level into the text about new visitors.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Features.Popularity;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Agents.Visitors;

/// <summary>Shows the popups about visitors for their pictures.</summary>
internal sealed class VisitorScreenshots : ScreenshotCatalogue
{
    /// <summary>
    /// The data is built inside lambdas, so Level is read when one of them runs and not when the
    /// steps are listed.
    /// </summary>
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        Popup<NewVisitorNotification>(static () =>
            new NewVisitorNotificationData { Content = Loca.Get("popup_new_visitor_text", "visitors", Level) }),
        Popup<VisitorInfoNotification>(static () => new StandardNotificationData(true) { Content = Loca.Get("popup_new_visitor_text") }),
    ];

    /// <summary>
    /// A popularity level must be known by then.
    /// </summary>
    private static string Level => $"{ServiceLocator.GetService<IPopularityManager>().PopularityLevel!.CurrentLevel}";
}
