using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Integrations.CrossPromotion.Menus;

namespace Halvorn.Fennic.Integrations.CrossPromotion.News;

/// <summary>A picture of an article, which may lead somewhere. It is fetched when it first comes into sight.</summary>
public sealed class NewsImage : Component
{
    public Image Picture = null!;

    /// <summary>Says that the picture stands for a video.</summary>
    public SceneObject Overlay = null!;

    private CrossPromotionMenu? menu;
    private ArticlePart part = null!;

    public void Show(CrossPromotionMenu from, ArticlePart shown)
    {
        (menu, part, Overlay.ActiveSelf) = (from, shown, shown.IsVideo);
        if (Running) Fetch();
    }

    [Operation]
    public void ButtonPressed()
    {
        if (part.Link != "") WebLink.Open(part.Link);
    }

    protected override void OnEnable() => Fetch();

    private void Fetch()
    {
        menu?.LoadImageFromCacheOrDownload(Picture, part.Picture);
        menu = null;
    }
}
