using Halvorn.Fennic.Progress.PremiumAccount;

namespace Halvorn.Fennic.Progress.Conditions.Accounts;

/// <summary>When it is registered, the premium account has been extended at least once.</summary>
public class PmaExtendedCondition : VOCondition
{
    public override string GetTaskText() => "";

    protected override void Init() { }

    protected override long CalcProgress() => FindService<IPremiumAccountManager>()?.GetPremiumAccount().TimesExtended > 0 ? 1 : 0;
}
