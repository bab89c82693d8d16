using Halvorn.Core.Service;
using Halvorn.Fennic.Progress.Statistics;

namespace Halvorn.Fennic.Progress.Conditions;

/// <summary>Counts by how much a statistic has grown since the condition began.</summary>
public abstract class StatisticChangedCondition : VOTaskCondition
{
    private string[] followed = [];

    protected StatisticChangedCondition() => CalcStartCount = true;

    public override string SeasonpassTaskName => StatisticField;

    /// <summary>The name of the statistic.</summary>
    protected abstract string StatisticField { get; }

    /// <summary>Those that are added up, for one that counts only a part of its statistic.</summary>
    protected virtual string[] CountedFields => [StatisticField];

    protected IStatistics Statistics { get; private set; } = null!;

    protected override void Init()
    {
        (Statistics, followed) = (ServiceLocator.GetService<IStatistics>(), CountedFields);
        ListenTo<StatisticChangedMessage>(OnStatisticChanged);
    }

    protected virtual void OnStatisticChanged(StatisticChangedMessage msg)
    {
        if (Array.IndexOf(followed, msg.Stat) >= 0) RefreshProgress();
    }

    /// <summary>A counter that is broken fulfils nothing.</summary>
    protected override long CalcProgress()
    {
        long sum = 0;
        foreach (var name in followed)
            sum += Statistics.GetStatValue(name) is var value && double.IsPositiveInfinity(value) ? int.MinValue : (int)value;
        return sum;
    }
}
