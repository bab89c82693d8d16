using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Park.Simulation;

namespace Halvorn.Fennic.Progress.Conditions.General;

/// <summary>A date has come. From then on it counts the refreshes of the park.</summary>
public class DateCondition : VOCondition, IDateCondition
{
    public EpochTime Time { get; set; } = new(0L);

    private bool HasCome => Time <= EpochTime.NOW();

    public override string GetTaskText() => "";

    protected override void Init() => ListenTo<SimTickMessage>(_ =>
    {
        if (HasCome) AddProgress(1);
    });

    protected override long CalcProgress() => HasCome ? 1 : 0;
}
