using Halvorn.Fennic.Integrations.CrossPromotion.Menus;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Fennic.Integrations.CrossPromotion.News;

/// <summary>Lists the publisher's news. An article that can't be read isn't there.</summary>
public sealed class NewsMenu : CrossPromotionMenu
{
    private readonly JSONDataList<NewsArticle> newsArticleList = new();

    public ListConfig Cards = null!;

    public override void BuildURLForJSONData() => DownloadJSONData(newsArticleList, $"{BaseURL}mobilenews?lang={Language}");

    public override void ApplyJSONData(JSONDataList list) => Cards.Show(
        newsArticleList.Items.Select(static article => (Article: article, Parts: ArticleReader.Read(article.Html)))
            .Where(static read => read.Parts is not null),
        (NewsContainer card, (NewsArticle Article, IReadOnlyList<ArticlePart>? Parts) read) => card.Show(this, read.Article, read.Parts!));

    /// <summary>Text and pictures take the width that there is.</summary>
    public override void UpdateContainerLayout(bool landscape) { }
}
