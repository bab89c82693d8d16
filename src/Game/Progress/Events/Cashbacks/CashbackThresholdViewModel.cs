using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;

namespace Halvorn.Fennic.Progress.Events.Cashbacks;

/// <summary>A mark beside the bar: how much has to be spent, and what comes back then.</summary>
public sealed class CashbackThresholdViewModel : Component
{
    public Text Threshold = null!, Percent = null!;

    /// <summary>The "from" before the number. What counts from the start needs none.</summary>
    public SceneObject ThresholdBase = null!;

    public VOCashbackThreshold CashbackThreshold
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    } = null!;

    public void Refresh()
    {
        ThresholdBase.ActiveSelf = CashbackThreshold.Threshold > 0;
        Threshold.Content = StringUtils.FormatNumber(CashbackThreshold.Threshold);
        Percent.Content = StringUtils.FormatPercent(CashbackThreshold.Percent);
    }
}
