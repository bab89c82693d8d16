/*
 * Fills an article popup from the NewsData that NewsPopups sends along with the popup's type.
 * ProcessData does it in one pass: the frame gets a fixed heading, the article's own title goes to
 * Title, and missing texts become empty.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Popups.Backend;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Guidance.News;

/// <summary>Shows an article, on a picture of its own if it has one.</summary>
public sealed class NewsNotification : BackendNotification<NewsData>
{
    public Image BackgroundTexture = null!, Animal = null!;
    public Text Title = null!, ContentPro = null!;
    public SceneObject DefaultBackground = null!, CustomBackground = null!;

    protected override void ProcessData(NewsData data)
    {
        Frame.Title = Loca.Get("window_news_title");
        (Title.Content, ContentPro.Content) = (data.Title ?? "", data.Content?.Replace("<br />", "\n") ?? "");
        var picture = data.Background;
        (DefaultBackground.ActiveSelf, CustomBackground.ActiveSelf) = (picture is null, picture is not null);
        BackgroundTexture.Sprite = picture;
        // Only a picture of its own changes the frame's size; the default background leaves it as
        // it is.
        if (picture is not null) Frame.Size = picture.Size;
        Animal.ShowIcon(data.AnimalId is { } id ? $"icon_product_{id}" : null);
    }
}
