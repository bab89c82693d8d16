using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Shop;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Items;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Modifiers;
using Halvorn.Fennic.Server.Features.Shop;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Tasks;

/// <summary>Knows what a player can still do: nobody is asked to plant five flowers who may buy no more than two.</summary>
internal sealed class TaskReach(Catalogue catalogue, PlayerModifiers modifiers) : IFeature
{
    /// <param name="player">Who is asked.</param>
    /// <param name="conditions">What he is asked for.</param>
    public bool Allows(Player player, IEnumerable<Entry> conditions) => conditions.All(condition =>
    {
        var target = TargetRange.Of(condition)?.Most ?? condition.Number("target", 1);
        return condition.Type switch
        {
            "DecorationBuiltCondition" => CountLeft(player, "Decoration", condition.Text("sub_type")) >= target,
            "AnimalBuiltCondition" => CountLeft(player, "Animal", condition.Text("category")) >= target,
            _ => true,
        };
    });

    /// <summary>How many the player could place for the first time: new ones in his warehouse, and those that he may still buy.</summary>
    /// <param name="category">Of the shop; all if there is none.</param>
    private int CountLeft(Player player, string constructionType, string? category)
    {
        var (stock, level, active) = (player.Get<Stock>(), player.Get<Experience>().Level, modifiers.For(player));
        return catalogue.All
            .Where(product => product.ConstructionInfo?.ConstructionType == constructionType
                && (category is null || product.ShopInfo?.ShopCategories.Contains(category) == true))
            .Sum(product => stock.Stacks.Where(stack => stack.ProductId == product.Id).Sum(stack => stack.XpCount) + RoomFor(product));

        // Nobody has to pay diamonds for a task.
        int RoomFor(Product product)
        {
            if (product.ShopInfo is not { Price: BalancePrice { Currency: Currency.Default }, GuildTerms: null } shop
                || (shop.EventId is { } season && !active.IsRunning(season))) return 0;
            var allowance = Purchases.AllowanceOf(stock.Plain(product.Id));
            var room = shop.Terms.LimitAt(level, allowance) - allowance.Bought;
            return shop.Terms.LockOf(level, allowance, room, affordable: true) == ShopItemLockedReason.Unlocked ? room : 0;
        }
    }
}
