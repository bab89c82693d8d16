/*
 * Closes a pack: it is marked as redeemed, its turned cards become products in the warehouse, and
 * the opening is counted in the statistics. AddTransferData sends the ids collected on the way, so
 * it has to follow ExecuteCommand.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Features.Boosters.Commands;

/// <summary>Puts the cards of a pack that were turned over into the warehouse. The others are lost.</summary>
public sealed class RedeemItemsCommand : AbstractCommand
{
    private readonly VOBooster booster;
    private List<MongoId> stacks = [];

    public RedeemItemsCommand(VOBooster booster)
    {
        this.booster = booster;
        BatchCategory = BatchType.Instant;
    }

    public override string CommandName => "redeemBoosterItems";

    protected override void ExecuteCommand()
    {
        booster.Redeemed = true;
        var warehouse = ServiceLocator.GetService<IProductManager>().GetWarehouse();
        // The list is filled at once, so the warehouse gets each turned card a single time. With
        // five cards of which two are turned, it ends up with two ids, in card order.
        stacks =
        [
            .. booster.Items.Where(static card => card.Opened)
                .Select(card => warehouse.AddProduct($"{card.ProductId}", 1, increaseXpCount: true).Id),
        ];
        ServiceLocator.GetService<IStatistics>().Raise(Tallies.BoosterOpened($"{booster.TemplateId}"));
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("booster_id", booster.Id);
        data.Add("user_product_ids", stacks);
    }
}
