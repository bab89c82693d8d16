using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.PremiumAccount;

namespace Halvorn.Fennic.Progress.PremiumAccount.Levels;

/// <summary>Buys the experience that the premium account lacks for its next level.</summary>
public sealed class BuyPremiumAccountLevelRequest(IPremiumAccount account, IPremiumAccountLevelManager levels)
    : BasePaymentRequest(() => CalcPrice(CalcNeededXp(levels, account)))
{
    private readonly int wanted = account.CurrentLevel + 1;

    public override string CommandName => "buyPMALevel";

    /// <summary>0 at the last level.</summary>
    public static long CalcNeededXp(IPremiumAccountLevelManager levels, IPremiumAccount account) =>
        levels.GetLevelTemplateByLevel(account.CurrentLevel + 1) is { } next ? next.NeededXp - account.CurrentXp : 0;

    public static IPrice CalcPrice(long neededXp) =>
        new VOPrice(LevelPrice.Diamonds(neededXp, Const.Get(LevelPrice.Factor)), Currency.Premium);

    /// <summary>What he has done meanwhile may have brought it.</summary>
    protected override bool IsStillPossible => account.CurrentLevel + 1 == wanted;

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        levels.GrantXp(CalcNeededXp(levels, account));
    }
}
