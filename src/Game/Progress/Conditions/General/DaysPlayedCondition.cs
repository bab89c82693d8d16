using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Conditions.General;

/// <summary>Counts the days on which the player came.</summary>
public class DaysPlayedCondition : StatisticChangedCondition
{
    protected override string StatisticField => StatisticTypes.TYPE_DAYS_PLAYED;
    protected override string IconName => "calendar";

    public override string GetTaskText() => Say("task_days_played_text");
}
