using Halvorn.Fennic.Rules.Animals;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Products;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Products;
using Halvorn.Fennic.Server.Features.Progress;
using Halvorn.Fennic.Server.Features.Startup;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Animals;

/// <summary>Sets animals of the warehouse free.</summary>
internal sealed class Releases(Catalogue catalogue, AnimalKind animals, GameConstants constants) : IFeature
{
    private readonly Freeing freeing = new(name => (float)constants[name]);

    [Command]
    public void FreeAnimal(Player player, string id, int amount, string userProductId)
    {
        var (stock, species) = (player.Get<Stock>(), animals[catalogue[id].ConstructionInfo?.ObjectId ?? id]);
        var stack = stock.Stacks.Find(stack => stack.Id == userProductId && stack.ProductId == id);
        if (stack is null || amount < 1) throw new Refusal($"{id} can't be set free.");
        stock.Take(stack.Id, amount, used: false);
        if (stock.Plain(id) is { } plain) plain.BuyCount = SellPrices.BuyCountAfter(plain.BuyCount, amount);

        var animal = stack.Info as AnimalUserProductInfo;
        var xp = freeing.Xp(animal?.Level ?? 1, species.PlacementXp, player.Park.State.Type == ParkType.Rehab);
        player.Get<Experience>().Xp += xp * amount;
        player.Get<Statistics>().Raise(Tallies.Freed(species.Id, animal is { IsBaby: true }, amount));
    }
}
