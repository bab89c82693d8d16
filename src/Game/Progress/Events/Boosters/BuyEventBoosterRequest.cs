/*
 * Pays for a bundle, adds its packs through the booster manager and reports their ids along with
 * the event and the item. ExecuteCommand fills the ids that AddTransferData sends, so it has to
 * run first.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Features.Boosters;

namespace Halvorn.Fennic.Progress.Events.Boosters;

/// <summary>Buys a bundle of card packs.</summary>
public sealed class BuyEventBoosterRequest(IBoosterManager boosters, IBoosterEventShopItem item, string eventId) : BasePaymentRequest(item.Price)
{
    private List<string> packs = [];

    public override string CommandName => "buyEventBooster";

    protected override bool IsStillPossible => ServiceLocator.GetService<IEventManager>().IsEventOpen(eventId);

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        // The spread runs the query at once, so AddBooster is called once for each pack: an amount
        // of 3 yields three ids.
        packs = [.. Enumerable.Range(0, item.BoosterAmount).Select(_ => $"{boosters.AddBooster(item.BoosterId).Id}")];
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("event_id", eventId);
        data.Add("booster_item", item.Id);
        data.Add("booster_ids", packs);
    }
}
