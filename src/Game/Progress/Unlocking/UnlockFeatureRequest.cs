/*
 * Pays for a feature with one of several buy options and unlocks it through the unlock manager.
 * ExecuteCommand finds out which option was paid, AddTransferData reports it, and RevertExecution
 * locks the feature again.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Unlocking;

namespace Halvorn.Fennic.Progress.Unlocking;

/// <summary>Buys a feature at the price of one of its buy options.</summary>
public class UnlockFeatureRequest(UnlockableFeature feature, IReadOnlyList<string> buyOptionIds)
    : BasePaymentRequest(buyOptionIds.Select(PriceOf))
{
    /// <summary>
    /// Null until ExecuteCommand has matched the paid price to an option.
    /// </summary>
    private string? buyOptionId;

    public override string CommandName => "unlockFeature";

    /// <summary>A level may have brought it.</summary>
    protected override bool IsStillPossible => !ServiceLocator.GetService<IUnlockManager>().IsFeatureUnlocked(feature);

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        ServiceLocator.GetService<IUnlockManager>().UnlockFeature(feature);
        var paid = (IPrice)SelectedPrice!;
        // Only the chosen price is known, so its option is found by currency and amount. If two
        // options cost the same, the first in the list is reported.
        buyOptionId = buyOptionIds.FirstOrDefault(id => PriceOf(id).Currency == paid.Currency && PriceOf(id).Amount == paid.Amount);
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("feature", feature.Key);
        data.Add("buy_option_id", buyOptionId);
    }

    protected override bool RevertExecution()
    {
        ServiceLocator.GetService<IUnlockManager>().LockFeature(feature);
        return true;
    }

    private static IPrice PriceOf(string buyOptionId) => ServiceLocator.GetService<IPaymentManager>().GetBuyOption(buyOptionId);
}
