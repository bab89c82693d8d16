using Halvorn.Core.Service;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Items;
using Halvorn.Fennic.Rules.Warehouse;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>The guild that gives the most animals of one species wins.</summary>
public sealed class AnimalContest : VOGuildContest
{
    /// <summary>Any other product that is the same animal counts too, whatever its colour.</summary>
    public string ProductId { get; set; } = "";

    [JsonIgnore] public IProductTemplate Product => Products.GetTemplate(ProductId);

    private static IProductManager Products => ServiceLocator.GetService<IProductManager>();

    /// <summary>They still bring the experience that they would have brought in the park.</summary>
    public override void Donate(IReadOnlyDictionary<MongoId, int> products)
    {
        var (warehouse, xp) = (Products.GetWarehouse(), 0L);
        foreach (var (id, count) in products)
        {
            if (warehouse.GetProductById(id) is not { } stack) continue;
            stack.BuyCount = SellPrices.BuyCountAfter(stack.BuyCount, count);
            xp += (long)Stacking.Earning(stack, count) * stack.ProductTemplate.GetExtensionData<IConstructionPlan>()!.PlacementXp;
            warehouse.RemoveProductById(id, count, used: true);
        }
        GrantXp(xp);
    }

    /// <summary>It flies from the middle of the screen, where the player has just been looking.</summary>
    internal static void GrantXp(long xp)
    {
        if (xp > 0)
            ServiceLocator.GetService<IUserLevelProvider>().GrantXp(xp, ParkInputComponent.Instance.GetCurrentWorldViewPosition());
    }
}
