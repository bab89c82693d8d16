/*
 * Lists the views of the news to be captured: two windows, and an article popup with sample data.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Debug.Screenshots;

namespace Halvorn.Fennic.Guidance.News;

/// <summary>Shows the news for their pictures.</summary>
internal sealed class NewsScreenshots : ScreenshotCatalogue
{
    /// <summary>
    /// The sample has an animal but no background, so the popup shows DefaultBackground and
    /// "icon_product_animal_fennec".
    /// </summary>
    public override IEnumerable<ScreenshotDebugWrapper> Steps =>
    [
        new(typeof(PastContestsWindow)),
        new(typeof(NewsWindow), static () => ServiceLocator.GetService<INewsManager>().ShowWindow()),
        Popup<NewsNotification>(static () => new NewsData
        {
            Id = MongoId.CreateNew(), Title = SampleTitle, Content = SampleText, AnimalId = "animal_fennec",
        }, "alert_button_ok"),
    ];
}
