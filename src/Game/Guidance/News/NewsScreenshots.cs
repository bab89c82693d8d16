using Halvorn.Core.Service;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Debug.Screenshots;

namespace Halvorn.Fennic.Guidance.News;

/// <summary>Shows the news for their pictures.</summary>
internal sealed class NewsScreenshots : ScreenshotCatalogue
{
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        new(typeof(PastContestsWindow)),
        new(typeof(NewsWindow), static () => ServiceLocator.GetService<INewsManager>().ShowWindow()),
        new(typeof(NewsNotification)) { Ignored = true },
    ];
}
