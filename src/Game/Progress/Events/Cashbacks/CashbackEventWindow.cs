using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Rules.Events;
using Halvorn.Fennic.Ui.Kit.Amounts;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Fennic.Progress.Events.Cashbacks;

/// <summary>Shows how many diamonds come back at the end, and what it takes to get more.</summary>
public sealed class CashbackEventWindow : EventWindow<CashbackEventWindowAction>
{
    /// <summary>So much of the bar is full from the first mark on.</summary>
    private const float Beginning = 0.08f;

    public Text GainText = null!, SpentText = null!, CurrentInfo = null!, NextInfo = null!;
    public ListConfig ThresholdList = null!;
    public ProgressBar Progress = null!;

    protected override CashbackEvent Event => WindowAction!.CurrentEvent;

    protected override void Init()
    {
        base.Init();
        var tiers = Event.CashbackThresholds.OrderBy(static tier => tier.Threshold).ToList();
        var (spent, reached) = (CashbackEventWizard.Spent, WindowAction!.CurrentThreshold);
        var next = tiers.ElementAtOrDefault(reached is null ? 0 : tiers.IndexOf(reached) + 1);

        GainText.Content = $"+{StringUtils.FormatNumber(Cashback.Gain(spent, reached?.Percent ?? 0))}";
        SpentText.Content = StringUtils.FormatNumber(spent);
        CurrentInfo.Content = Loca.Get(
            "cashback_current_return_info", "percent", $"{reached?.Percent ?? 0}", "spent", StringUtils.FormatNumber(spent));
        NextInfo.Object.ActiveSelf = next is not null;
        NextInfo.Content = next is null ? ""
            : Loca.Get(
                "cashback_next_return_info", "percent", $"{next.Percent}", "threshold", StringUtils.FormatNumber(next.Threshold - spent));
        ThresholdList.Show(
            tiers.AsEnumerable().Reverse(), static (CashbackThresholdViewModel cell, VOCashbackThreshold tier) => cell.CashbackThreshold = tier);
        Progress.UpdateCurrentAndMaxAmount(100 * ShareOf(tiers, reached, next, spent), 100);
    }

    /// <summary>Each step from one mark to the next has the same room on the bar, however many diamonds it takes.</summary>
    private static float ShareOf(List<VOCashbackThreshold> tiers, VOCashbackThreshold? reached, VOCashbackThreshold? next, long spent)
    {
        if (next is null) return 1;
        if (reached is null) return 0;
        var way = (spent - reached.Threshold) / (float)(next.Threshold - reached.Threshold);
        return Math.Clamp((tiers.IndexOf(reached) + way) / tiers.Count + Beginning, 0, 1);
    }
}
