/*
 * Pays one stamp coin for one full card and takes that card's stamps away. It doesn't check that
 * the card is full; Stamp does so before running it.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.PremiumAccount;

namespace Halvorn.Fennic.Progress.PremiumAccount.Stamps;

/// <summary>Turns a full stamp card into a coin.</summary>
public sealed class GrantStamptCurrencyCommand : AbstractCommand, IUnasked
{
    private readonly IPremiumAccountManager manager;

    public GrantStamptCurrencyCommand(IPremiumAccountManager manager) => (this.manager, BatchCategory) = (manager, BatchType.Instant);

    public override string CommandName => "grantStampCoins";

    protected override void ExecuteCommand()
    {
        ServiceLocator.GetService<IBalanceProvider>().UpdateBalance(new() { [Currency.Stamp] = 1 });
        // Only one card's fields go, so stamps beyond them stay for the next card.
        manager.RemoveStamp(StampCard.Fields);
    }

    protected override void AddTransferData(Dictionary<string, object?> data) { }
}
