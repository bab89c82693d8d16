using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Integrations.CrossPromotion.Menus;

namespace Halvorn.Fennic.Integrations.CrossPromotion.News;

/// <summary>An article, of which only the title is to be seen until the player unfolds it.</summary>
public sealed class NewsContainer : Component
{
    public Image Icon = null!;
    public Text Header = null!;
    public SceneObject FoldOutButton = null!, FoldInButton = null!, BodyPanel = null!;
    public Template TextTemplate = null!, ImageTemplate = null!;

    public void Show(CrossPromotionMenu menu, NewsArticle article, IReadOnlyList<ArticlePart> parts)
    {
        Header.Content = $"{article.Date}\n<b>{article.Title}</b>";
        menu.LoadImageFromCacheOrDownload(Icon, article.Icon);
        foreach (var old in BodyPanel.Children.ToArray()) old.Destroy();
        AddText($"<b>{article.Teaser}</b>\n");
        foreach (var part in parts)
        {
            if (part.Picture == "") AddText(part.Text);
            else ImageTemplate.Create(BodyPanel).Find<NewsImage>()!.Show(menu, part);
        }
    }

    [Operation]
    public void FoldButtonPressed()
    {
        BodyPanel.ActiveSelf = FoldInButton.ActiveSelf = !BodyPanel.ActiveSelf;
        FoldOutButton.ActiveSelf = !BodyPanel.ActiveSelf;
    }

    /// <summary>What stands around a text is the room between the pieces.</summary>
    private void AddText(string text)
    {
        if (text.Trim('\n') is not { Length: > 0 } words) return;
        var block = TextTemplate.Create(BodyPanel);
        // An indent begins with the next line, so a list's number needs a blank behind it.
        block.Find<Text>()!.Content = words.Replace("<indent=", " <indent=");
        block.Find<TextLinks>()!.Opened += WebLink.Open;
    }
}
