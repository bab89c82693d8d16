using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Popularity;
using Halvorn.Fennic.Guidance.Tips;
using Halvorn.Fennic.Ui.Kit.Amounts;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Agents.Visitors;

/// <summary>Says how many visitors come, and how much popularity is missing for the next one.</summary>
public class VisitorInfoNotification : AbstractNotification<StandardNotificationData>
{
    public ProgressBar VisitorPopularityBar = null!;
    public Text VisitorPopularityBarText = null!, PopularityInfoText = null!;

    [Operation]
    public void OnInfoButtonClicked()
    {
        Close();
        Bus.Publish(new Navigate(this, typeof(TipWindow), windowAction: new TipWindowAction("tip_visitors")));
    }

    protected override void Init()
    {
        base.Init();
        ListenTo<PopularityChangedMessage>(message => UpdateLevel(message.PopularityInfo));
        if (Services.GetService<IPopularityManager>().PopularityLevel is { } level) UpdateLevel(level);
    }

    private void UpdateLevel(IPopularityLevel level)
    {
        VisitorPopularityBar.ShowProgress(level);
        VisitorPopularityBarText.Content = $"{level.CurrentLevel}";
        PopularityInfoText.Content = level.NextLevelPopularity > 0
            ? Loca.Get("popup_visitor_info_popularity_info", "popularityLeft", $"{level.NextLevelPopularity - level.Popularity}")
            : Loca.Get("tt_menu_max_visitors_reached_text");
    }
}
