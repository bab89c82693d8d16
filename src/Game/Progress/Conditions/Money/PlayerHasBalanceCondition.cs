using Halvorn.Core.Service;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Rules.Conditions;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Progress.Conditions.Money;

/// <summary>The player has at least, or at most, as much of a currency as its target.</summary>
public class PlayerHasBalanceCondition : VOCondition
{
    public Currency Currency { get; set; }

    public CompareType CompareType { get; set; }

    public override string GetTaskText() => "";

    protected override void Init() => RefreshOn<BalanceChanged>();

    protected override long CalcProgress() =>
        Marks.OfBalance(ServiceLocator.GetService<IBalanceProvider>().GetBalance(Currency), CompareType, Target);
}
