/*
 * Turns one card of a pack over, and takes a key from the warehouse if the caller says that this
 * card costs one. The card is marked during execution, while the message about it is published
 * only when the result arrives.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Rules.Items;

namespace Halvorn.Fennic.Features.Boosters.Commands;

/// <summary>Turns a card over.</summary>
public sealed class RevealItemCommand : AbstractCommand
{
    private readonly IBooster booster;
    private readonly VOBoosterItem item;
    private readonly IBoosterManager boosters;
    private readonly bool useKey;

    public RevealItemCommand(IBooster booster, VOBoosterItem item, IBoosterManager boosters, bool useKey)
    {
        (this.booster, this.item, this.boosters, this.useKey) = (booster, item, boosters, useKey);
        BatchCategory = BatchType.Instant;
    }

    public override string CommandName => "revealBoosterItem";

    public override void ActionDone(ExecutionBatchResult result) => Bus.Publish(new BoosterItemRevealedMessage(this));

    protected override void ValidateExecution()
    {
        // A free card passes without a look at the keys; a paid one needs at least one key in
        // stock, or the command isn't validated.
        if (!useKey || boosters.GetKeyAmount() > 0) ExecutionValidated();
    }

    protected override void ExecuteCommand()
    {
        if (useKey) UseKey();
        item.Opened = true;
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("booster_id", booster.Id);
        data.Add("item_id", item.Id);
        data.Add("used_key", useKey);
    }

    /// <summary>A key that is gone makes room for buying another one.</summary>
    private static void UseKey()
    {
        var warehouse = ServiceLocator.GetService<IProductManager>().GetWarehouse();
        // Done before the removal, while the entry of the keys can still be found. Without an
        // entry there is no count to change.
        if (warehouse.GetProduct(BoosterManager.PRODUCT_ID_BOOSTER_KEY) is { } keys) keys.BuyCount = SellPrices.BuyCountAfter(keys.BuyCount, 1);
        warehouse.RemoveProduct(BoosterManager.PRODUCT_ID_BOOSTER_KEY, 1, used: true);
    }
}
