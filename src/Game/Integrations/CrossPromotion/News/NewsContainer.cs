/*
 * Shows an article from the parts that ArticleReader made of it. Show fills the header and creates
 * a widget below the body panel for the teaser and for the parts, in their order. It only adds, so
 * a second call would put its pieces below the first ones.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Text;
using Halvorn.Fennic.Integrations.CrossPromotion.Menus;

namespace Halvorn.Fennic.Integrations.CrossPromotion.News;

/// <summary>An article, of which only the title is to be seen until the player unfolds it.</summary>
public sealed class NewsContainer : Component
{
    public Image Icon = null!;
    public Text Header = null!;
    public SceneObject FoldOutButtonGO = null!, FoldInButtonGO = null!, BodyPanelGO = null!;
    public Template TextTemplate = null!, ImageTemplate = null!;

    public void Show(CrossPromotionMenu menu, NewsArticle article, IReadOnlyList<ArticlePart> parts)
    {
        Header.Content = $"{article.Date}\n<b>{article.Title}</b>";
        menu.LoadImageFromCacheOrDownload(Icon, article.Icon);
        AddText($"<b>{article.Teaser}</b>\n");
        foreach (var part in parts)
        {
            if (part.Picture == "") AddText(part.Text);
            else ImageTemplate.Create(BodyPanelGO).Find<NewsImage>()!.Show(menu, part);
        }
    }

    [Operation]
    public void FoldButtonPressed()
    {
        // Turns the body's present state round and gives the result to the button for folding in;
        // the other button then gets the opposite.
        BodyPanelGO.ActiveSelf = FoldInButtonGO.ActiveSelf = !BodyPanelGO.ActiveSelf;
        FoldOutButtonGO.ActiveSelf = !BodyPanelGO.ActiveSelf;
    }

    /// <summary>What stands around a text is the room between the pieces.</summary>
    private void AddText(string text)
    {
        // Judged without its marks, so a text of only marks and line breaks gets no widget.
        if (!string.IsNullOrWhiteSpace(Markup.Plain(text))) TextTemplate.Create(BodyPanelGO).Find<Text>()!.Content = text.Trim('\n');
    }
}
