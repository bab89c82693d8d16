using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Guidance.News;

/// <summary>
/// What has happened while the player was away. Each <see cref="INewsWidget"/> in its file tells of something, and leads to where he can
/// see to it.
/// </summary>
public sealed class NewsWindow : BaseWindow<NewsWindowAction>
{
    private INewsWidget[] widgets = [];

    public Text Description = null!;

    protected override bool AppearsAtOnce => false;

    private int NewsCount => widgets.Sum(static widget => widget.DisplayedItems);

    [Operation]
    public void RefreshWindow() => Description.Content = Loca.Get(NewsCount < 1 ? "news_window_empty_text" : "news_window_desc");

    protected override void Init()
    {
        base.Init();
        foreach (var widget in Object.FindAllBelow<INewsWidget>(hidden: true)) ((Component)widget).Object.ActiveSelf = true;
    }

    /// <summary>Opened by itself, it is only seen if there is something to tell.</summary>
    protected override void LateInit()
    {
        widgets = [.. Object.FindAllBelow<INewsWidget>(hidden: true)];
        foreach (var widget in widgets) widget.CheckForNews();
        RefreshWindow();
        if (NewsCount > 0 || WindowAction is { ShouldClose: false }) Frame!.Appear(Animate);
        base.LateInit();
        if (NewsCount < 1 && WindowAction is not { ShouldClose: false }) Bus.Publish(new Navigate(this, GetType(), NavigateAction.Close));
    }
}
