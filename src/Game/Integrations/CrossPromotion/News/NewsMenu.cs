/*
 * Downloads the news for the current language into one list that the menu keeps, then builds a
 * container for each readable article.
 */
using Halvorn.Fennic.Integrations.CrossPromotion.Menus;

namespace Halvorn.Fennic.Integrations.CrossPromotion.News;

/// <summary>Lists the publisher's news.</summary>
public sealed class NewsMenu : CrossPromotionMenu
{
    private readonly NewsArticleList newsArticleList = new();

    public override void BuildURLForJSONData() => DownloadJSONData(newsArticleList, $"{BaseURL}mobilenews?lang={Language}");

    public override void ApplyJSONData(JSONDataList list)
    {
        // The old containers go first, or a second download would add to the articles already
        // shown.
        ClearContainers();
        foreach (var (article, parts) in newsArticleList.Readable) SpawnContainer<NewsContainer>().Show(this, article, parts);
    }

    /// <summary>Text and pictures take the width that there is.</summary>
    public override void UpdateContainerLayout(bool landscape) { }
}
