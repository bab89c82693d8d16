using Halvorn.Fennic.Integrations.CrossPromotion.Menus;

namespace Halvorn.Fennic.Integrations.CrossPromotion.News;

/// <summary>The publisher's news.</summary>
public sealed class NewsArticleList : JSONDataList<NewsArticle>
{
    /// <summary>Each article with its text and pictures. One that can't be read isn't there.</summary>
    public IEnumerable<(NewsArticle Article, IReadOnlyList<ArticlePart> Parts)> Readable
    {
        get
        {
            foreach (var article in Items)
                if (ArticleReader.Read(article.Html) is { } parts) yield return (article, parts);
        }
    }
}
