/*
 * Lets a reward be bought only while a joined event that lists it is open, and counts the purchase
 * in the player's EventShop.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Shop;

namespace Halvorn.Fennic.Progress.Events.Hunts;

/// <summary>Buys a reward with the currency of its event.</summary>
public sealed class BuyEventRewardCommand(VOEventRewardTemplate reward, int amount, IPrice? price = null)
    : BuyActionsCommand(reward, amount, price)
{
    protected override bool IsStillPossible => ServiceLocator.GetService<IEventManager>() is var events && events.CurrentEvents.Any(
        joined => joined.Template is ICurrencyCollectionEvent hunt && hunt.Rewards.Contains(reward) && events.IsEventOpen(joined.EventId));

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        var bought = ServiceLocator.GetService<IEventManager>().EventShop;
        // The first purchase of a reward adds its record, so that there is one to count on.
        if (bought.Find(record => record.RewardId == reward.Id.Value) is not { } record)
            bought.Add(record = new() { RewardId = $"{reward.Id}" });
        // DecoEventWindow holds this total against BuyLimit: 2 from before and 3 now make 5.
        record.BuyAmount += (uint)Amount;
    }
}
