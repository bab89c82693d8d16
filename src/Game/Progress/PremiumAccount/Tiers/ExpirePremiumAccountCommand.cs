using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Timing;

namespace Halvorn.Fennic.Progress.PremiumAccount.Tiers;

/// <summary>The time that was paid for is over, and the player has a last chance to extend it.</summary>
public sealed class ExpirePremiumAccountCommand(VOPremiumAccount account) : AbstractCommand, IUnasked
{
    public override string CommandName => "expirePremiumAccount";

    protected override void ExecuteCommand() => account.Term = account.Term.Expired(EpochTime.NOW().ToLong());

    protected override void AddTransferData(Dictionary<string, object?> data) { }
}
