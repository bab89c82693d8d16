/*
 * Sells the remaining time of the running upgrade by setting its completion to now. It doesn't
 * finish the upgrade: UpgradeModule does that right after the payment.
 */
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;

namespace Halvorn.Fennic.Features.Upgrades;

/// <summary>The player pays for the running upgrade to be due at once.</summary>
public sealed class AccelerateUpgradeRequest(IBasePrice price, UpgradeModule module) : BasePaymentRequest(price)
{
    /// <summary>
    /// Taken when the request is made, so an upgrade must be running by then.
    /// </summary>
    private readonly VOUpgrade upgrade = module.GetCurrentUpgrade()!;

    public override string CommandName => "buyAccelerateUpgrade";

    /// <summary>
    /// Identity makes sure that the upgrade offered is still the one running.
    /// </summary>
    protected override bool IsStillPossible =>
        module is { Owner: not null, RemainingSeconds: > 0 } && ReferenceEquals(upgrade, module.GetCurrentUpgrade());

    protected override IEnumerable<IBasePrice> PricesNow => [module.FinishPrice];

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        upgrade.CompletionTime = EpochTime.NOW();
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        module.Identify(upgrade.UpgradeId, data);
    }
}
