using Halvorn.Fennic.Economy.PiggyBank;
using Halvorn.Fennic.Park.Simulation;

namespace Halvorn.Fennic.Progress.Conditions.Money;

/// <summary>The piggy bank has been gone for as many days as its target. It sets nothing off, but lets its neighbours do so.</summary>
public class PiggyBankLastEndedCondition : VOCondition
{
    public override bool Fulfilled => CalcProgress() >= Target;

    public override string GetTaskText() => "";

    protected override void Init() => RefreshOn<SimTickMessage>();

    protected override long CalcProgress() => FindService<IPiggyBankManager>()?.GetDaysSinceExpiry() ?? 0;
}
