/*
 * Buys the next stage and enters it as running in the module's list. The price comes from the
 * target through a function, so a discount counts as it stands when the price is asked for.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Features.Upgrades;

/// <summary>The player pays for the next stage, and the builders begin.</summary>
public sealed class StartUpgradeRequest(UpgradeModule module, VOUpgradeTemplate template)
    : BasePaymentRequest(() => module.UpgradeTarget.GetUpgradePrice(template))
{
    public override string CommandName => "startUpgrade";

    /// <summary>
    /// One thing has only one upgrade under way at a time.
    /// </summary>
    protected override bool IsStillPossible => module.Owner is not null && !module.IsUpgrading();

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        // The template is set at once, since GetCurrentUpgrade overlooks an upgrade without one.
        // Begun at 1000 with a duration of 3600, it is due at 4600.
        module.CurrentUpgrades.Add(new()
        {
            UpgradeId = template.Id, Template = template, CompletionTime = new(EpochTime.NOW().ToLong() + template.UpgradeDuration),
        });
        ServiceLocator.GetService<IStatistics>().Raise(Tallies.UpgradeStarted());
        Bus.Publish(new UpgradeStartedMessage(this, module.Owner));
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        module.Identify(template.Id, data);
        data.Add("is_product", SelectedPrice is VOProductPrice);
    }
}
