using Halvorn.Fennic.Rules.Statistics;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Conditions.Screens;

/// <summary>One of the windows that take note of it has been opened for the first time.</summary>
public class WindowOpenedCondition : StatisticChangedCondition, IWindowCondition
{
    [JsonProperty("window_id")]
    public string WindowId { get; set; } = "";

    protected override string StatisticField => Counters.WindowOpened(WindowId);

    public override string GetTaskText() => "";
}
