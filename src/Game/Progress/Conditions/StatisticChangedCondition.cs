using Halvorn.Core.Service;
using Halvorn.Fennic.Progress.Statistics;

namespace Halvorn.Fennic.Progress.Conditions;

/// <summary>Counts by how much a statistic has grown since the condition began.</summary>
public abstract class StatisticChangedCondition : VOTaskCondition
{
    private string followed = "";

    protected StatisticChangedCondition() => CalcStartCount = true;

    public override string SeasonpassTaskName => StatisticField;

    /// <summary>The name of the statistic.</summary>
    protected abstract string StatisticField { get; }

    protected IStatistics Statistics { get; private set; } = null!;

    protected override void Init()
    {
        (Statistics, followed) = (ServiceLocator.GetService<IStatistics>(), StatisticField);
        ListenTo<StatisticChangedMessage>(OnStatisticChanged);
    }

    protected virtual void OnStatisticChanged(StatisticChangedMessage msg)
    {
        if (msg.Stat == followed) RefreshProgress();
    }

    /// <summary>A counter that is broken fulfils nothing.</summary>
    protected override long CalcProgress() =>
        Statistics.GetStatValue(followed) is var value && double.IsPositiveInfinity(value) ? int.MinValue : (int)value;
}
