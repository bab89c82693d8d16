/*
 * Takes a number of animals out of the warehouse and rewards the player for them. The command
 * adjusts the buy count of the plain stack, removes the animals from the stack it was given,
 * grants the experience and raises a statistic with the same amount.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Progress.Statistics;
using Halvorn.Fennic.Rules.Animals;
using Halvorn.Fennic.Rules.Items;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Features.Animals;

/// <summary>Sets animals of the warehouse free, which brings experience.</summary>
public class FreeAnimalCommand(IShopItem item, IConstructionPlan plan, int amount, IUserProduct product) : AbstractCommand
{
    public override string CommandName => "freeAnimal";

    /// <summary>For one animal, in the park that is on the screen.</summary>
    public static int CalcFreeXp(int level, int placementXp) => new Freeing(Const.Number).Xp(level, placementXp, BaseParkManager.InRehab);

    protected override void ExecuteCommand()
    {
        var warehouse = ServiceLocator.GetService<IProductManager>().GetWarehouse();
        // Null if the stack carries other info or none. The animals then count as level 1 and not
        // as babies.
        var animal = product.Info as AnimalUserProductInfo;
        // Only the plain stack remembers what was bought.
        if (warehouse.GetProduct(product.ProductId) is { } plain) plain.BuyCount = SellPrices.BuyCountAfter(plain.BuyCount, amount);
        warehouse.RemoveProductById(product.Id, amount, used: false);

        var xp = CalcFreeXp(animal?.Level ?? 1, plan.PlacementXp);
        // CalcFreeXp is for one animal, so 3 animals at 20 each bring 60.
        ServiceLocator.GetService<IUserLevelProvider>().GrantXp(xp * amount, ParkInputComponent.Instance.GetCurrentWorldViewPosition());
        ServiceLocator.GetService<IStatistics>().Raise(Tallies.Freed(plan.ObjectId, animal is { IsBaby: true }, amount));
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        // The item id names the species and user_product_id the very stack, as one species can lie
        // in several.
        data.Add("id", item.Id);
        data.Add("amount", amount);
        data.Add("user_product_id", product.Id);
    }
}
