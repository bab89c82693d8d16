/*
 * Fills a popup with the popularity level, the popularity still missing and the visitors' desires
 * grouped by kind. Init draws everything once from the managers and subscribes to messages, so
 * that the popup follows changes while it is open. Both ways out, a click on a desire or on the
 * info button, close it before anything else is shown.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Agents.Visitors.Desires;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Popularity;
using Halvorn.Fennic.Guidance.Hints;
using Halvorn.Fennic.Guidance.Tips;
using Halvorn.Fennic.Ui.Kit.Amounts;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Agents.Visitors;

/// <summary>Says how many visitors come, how much popularity is missing for the next one, and what they wish for.</summary>
public class VisitorInfoNotification : AbstractNotification<StandardNotificationData>
{
    public ProgressBar VisitorPopularityBar = null!;
    public Text VisitorPopularityBarText = null!, PopularityInfoText = null!;
    public ListConfig VisitorDesireList = null!;
    public HintViewModel Hint = null!;

    public void DesireClicked(VOVisitorDesire desire)
    {
        Close();
        desire.Template.Explain(this);
    }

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
        // The message only reports later changes, so the present level is read here. While there
        // is none, the bar waits for the first message.
        if (Services.GetService<IPopularityManager>().PopularityLevel is { } level) UpdateLevel(level);
        ListenTo<VisitorDesiresChangedMessage>(_ => RefreshVisitorDesires());
        RefreshVisitorDesires();
        Hint.Config = new HintConfig("popup_visitor_info", Loca.Get("popup_visitor_info_hint"), "info");
        Hint.Refresh();
    }

    private void RefreshVisitorDesires()
    {
        // One row stands for one template, the most frequent first: three desires of one template
        // and one of another give two rows, with 3 and 1 desires.
        var kinds = Services.GetService<IVisitorDesireManager>().GetAssignedDesires().GroupBy(static desire => desire.Template)
            .Select(static kind => kind.ToList()).OrderByDescending(static kind => kind.Count).ToList();
        // With no desires the whole list is hidden.
        VisitorDesireList.Object.ActiveSelf = kinds.Count > 0;
        VisitorDesireList.Show(kinds, static (VisitorDesireViewModel row, List<VOVisitorDesire> kind) => row.Desires = kind);
    }

    private void UpdateLevel(IPopularityLevel level)
    {
        VisitorPopularityBar.ShowProgress(level);
        VisitorPopularityBarText.Content = $"{level.CurrentLevel}";
        // A next level of zero or less means there is none to reach. Otherwise the gap is shown:
        // 500 needed with 420 in hand gives 80.
        PopularityInfoText.Content = level.NextLevelPopularity > 0
            ? Loca.Get(
                "popup_visitor_info_popularity_info", "popularityLeft", StringUtils.FormatNumber(level.NextLevelPopularity - level.Popularity))
            : Loca.Get("tt_menu_max_visitors_reached_text");
    }
}
