using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Guidance.News.Widget;
using Halvorn.Fennic.Input.ContextMenus;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Social.Guilds;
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

    /// <summary>The player has only been led away from it, and finds the rest again.</summary>
    public bool ComesBack => WindowAction is { ComesBack: true };

    /// <summary>Its lines know what they have told, and the player may open many windows before it comes back.</summary>
    public override bool IsKept => true;

    protected override bool AppearsAtOnce => false;

    /// <summary>After a journey, it doesn't tell the rest once more.</summary>
    private bool IsOfPark => WindowAction is null or { OfPark: true };

    private int NewsCount => widgets.Sum(static widget => widget.DisplayedItems);

    [Operation]
    public void RefreshWindow() => Description.Content = Loca.Get(NewsCount < 1 ? "news_window_empty_text" : "news_window_desc");

    protected override void Init()
    {
        base.Init();
        foreach (var widget in Object.FindAllBelow<INewsWidget>(hidden: true))
            ((Component)widget).Object.ActiveSelf = !IsOfPark || widget.IsAboutPark;
    }

    protected override void LateInit()
    {
        widgets = [.. Object.FindAllBelow<INewsWidget>(hidden: true)];
        ListenTo<GuildLeftMessage>(_ =>
        {
            // The others take what they have told for read. After a journey, none of the guild's lines has ever been there.
            foreach (var widget in widgets)
                if (!IsOfPark && widget is GuildApplicationNewsWidget or GuildContestNewsWidget or GuildNewsWidget) widget.CheckForNews();
        });
        var wanted = IsWanted();
        RefreshWindow();
        if (wanted) Frame!.Appear(Animate);
        base.LateInit();
        if (!wanted) Bus.Publish(new Navigate(this, GetType(), NavigateAction.Close));
    }

    /// <summary>It has come by itself, so the click may have been meant for what was there before. The advisor is called by a button.</summary>
    protected override void MakeRoom(ShowContextMenuMessage opened)
    {
        if (opened.ContextMenu == typeof(AdvisorContextMenu)) base.MakeRoom(opened);
        else Bus.Publish(new HideContextMenuMessage(this));
    }

    protected override void DeInit()
    {
        // The player hasn't closed it himself: another window takes its place.
        if (IsOpen && Services.GetService<INavigator>().CurrentNavigate is not null)
            Services.GetService<INewsManager>().ReturnLater(IsOfPark);
        base.DeInit();
    }

    /// <summary>
    /// Opened by itself, it is only seen if there is something to tell; after a journey, only of a park that the player hasn't been told of.
    /// </summary>
    private bool IsWanted()
    {
        var park = Services.GetService<IInstanceManager>().Current.ParkManager.ParkTemplate;
        var first = Services.GetService<INewsManager>().TellsFirst($"{park.Id}");
        // What somebody has to tell may count as told from then on, so nobody is asked for a window that isn't seen.
        if (WindowAction is null && !first) return false;
        return HaveNews(widgets.Where(widget => !IsOfPark || widget.IsAboutPark)) || WindowAction is { ShouldClose: false };
    }

    private static bool HaveNews(IEnumerable<INewsWidget> asked)
    {
        var count = 0;
        foreach (var widget in asked)
        {
            widget.CheckForNews();
            count += widget.DisplayedItems;
        }
        return count > 0;
    }
}
