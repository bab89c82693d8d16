using Halvorn.Core.Service;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Input.Park;
using Halvorn.Fennic.Progress.Levels;
using Halvorn.Fennic.Rules.Products;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>A contest for which guilds give animals of one kind.</summary>
public sealed class AnimalContest : VOGuildContest
{
    [JsonProperty("product_id")] public string ProductId { get; set; } = "";

    /// <summary>The animals leave the warehouse, and bring the experience that placing them would still have brought.</summary>
    public override void Donate(IReadOnlyDictionary<MongoId, int> products)
    {
        var warehouse = ServiceLocator.GetService<IProductManager>().GetWarehouse();
        var xp = 0;
        foreach (var (id, amount) in products)
        {
            if (warehouse.GetProductById(id) is not { } animals) continue;
            animals.BuyCount = SellPrices.BuyCountAfter(animals.BuyCount, amount);
            var fresh = Math.Min(animals.XpCount, amount);
            xp += fresh * animals.ProductTemplate.GetExtensionData<IConstructionPlan>()!.PlacementXp;
            animals.XpCount -= fresh;
            warehouse.RemoveProductById(id, amount, used: false);
        }
        if (xp > 0) ServiceLocator.GetService<IUserLevelProvider>().GrantXp(xp, ParkInputComponent.Instance.GetCurrentWorldViewPosition());
    }
}
