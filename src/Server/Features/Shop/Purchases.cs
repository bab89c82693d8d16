/*
 * Sells catalogue products for an agreed price and raises the limit on how many a player may buy.
 * BuyItem passes event rewards on to EventSales; for products it checks price, season, guild,
 * level and limit before it takes payment and adds to the stock. The count of what was bought
 * lives on the player's plain stack of the product, and AllowanceOf reads it from there for both
 * commands. ExtendBuyLimit raises another figure on the same stack, which later purchases take
 * into account.
 */
using System.Text.Json;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Guilds;
using Halvorn.Fennic.Rules.Shop;
using Halvorn.Fennic.Server.Features.Buildings;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Events;
using Halvorn.Fennic.Server.Features.Items;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Modifiers;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Shop;

/// <summary>Sells products to players.</summary>
internal sealed class Purchases(
    Catalogue catalogue, Payments payments, GameConstants constants, PlayerModifiers modifiers, EventSales events, BuildingKind buildings)
    : IFeature
{
    /// <param name="userProductId">The stack that takes what was bought; the client names new ones itself.</param>
    /// <param name="actionParams">What the rewards of an event have made.</param>
    [Command]
    public void BuyItem(
        Player player, string id, int amount, ShopItemType shopType, Price pricePayed, string userProductId = "",
        JsonElement actionParams = default)
    {
        // Event rewards go their own way: none of the checks on season, level and limit below are
        // made here for them.
        if (shopType == ShopItemType.Event)
        {
            events.BuyReward(player, id, amount, actionParams, pricePayed);
            return;
        }
        if (shopType != ShopItemType.Product) throw new Refusal($"There is no {shopType} shop.");
        // A product without shop info or without a price can't be bought, nor can an amount of
        // zero or less.
        if (catalogue[id].ShopInfo is not { Price: { } price } shop || amount < 1) throw new Refusal($"{id} is not for sale.");
        if (shop.EventId is { } season && !modifiers.For(player).IsRunning(season)) throw new Refusal($"{id} is out of season.");

        var stock = player.Get<Stock>();
        var (level, allowance) = (player.Get<Experience>().Level, AllowanceOf(stock.Plain(id)));
        // For a guild product the limit follows the member level instead of the player's own.
        // MemberLevelOf also refuses the purchase if the guild's terms aren't met, so this line
        // can end the command.
        var limit = shop.Terms.LimitAt(shop.GuildTerms is { } terms ? MemberLevelOf(player, terms, id) : level, allowance);
        // Room is what would be left after this purchase. With a limit of 10 and 7 bought, an
        // amount of 3 leaves 0 and an amount of 4 leaves -1.
        var room = LimitHere(player, catalogue[id], limit, allowance.Bought) - allowance.Bought - amount;

        // What is lacking in the purse, the payment says better.
        var state = shop.Terms.LockOf(level, allowance, room, affordable: true);
        if (state != ShopItemLockedReason.Unlocked)
        {
            // Only a level that is too low gets a failure of its own; the other reasons are
            // reported as Invalid.
            var failure = state == ShopItemLockedReason.MinLevel ? PaymentFailure.Level : PaymentFailure.Invalid;
            throw new Refusal($"{id} can't be bought: {state}.", failure);
        }

        payments.TakeAgreed(player, price.Less(modifiers.For(player).ShopItem(shop.ShopCategories)), pricePayed, amount);
        var stack = stock.Add(id, amount, player.Now, id: userProductId);

        // A second plain stack would begin the count anew.
        if (stack != stock.Plain(id)) throw new Refusal($"That is not the stack for {id}.");
        // AllowanceOf reads this count at the next purchase, so it has to grow by the same amount
        // as the stock.
        stack.BuyCount += amount;
    }

    /// <summary>
    /// Only buildings have their limit adjusted, by the number in the park and in stock together;
    /// other products keep the limit as given.
    /// </summary>
    private int LimitHere(Player player, Product product, int limit, int bought) =>
        product.ConstructionInfo is { ConstructionType: "Building", ObjectId: var id }
            ? HouseLimit.Of(
                buildings[id].BuildingType, limit, bought,
                player.Park.Seen<Building>().Count(building => building.TemplateId == id) + player.Get<Stock>().CountOf(product.Id))
            : limit;

    /// <summary>How far he has come in his guild, if that lets him buy this.</summary>
    private static int MemberLevelOf(Player player, GuildTerms terms, string id)
    {
        // Without a guild, or if the guild doesn't list him, the level he had as a member before
        // counts. The guild's own level is then null or that of the guild found.
        var guild = Guilds.Guilds.HeardOf(player);
        var member = guild?.MemberOf(player.Id)?.Level ?? player.Read<Guilds.Membership>().FormerLevel;
        var ofGuild = terms.LockOf(guild?.Level, member);
        return ofGuild == ShopItemLockedReason.Unlocked ? member : throw new Refusal($"{id} can't be bought: {ofGuild}.", PaymentFailure.Invalid);
    }

    [Command]
    public void ExtendBuyLimit(Player player, string productId, Price pricePayed)
    {
        var product = catalogue[productId];
        var isDecoration = product.ConstructionInfo?.ConstructionType is "Decoration" or "EnclosureDeco";
        var gain = product.ShopInfo is { } shop ? LimitExtension.Gain(shop.Terms, isDecoration) : 0;
        // A product without shop info has a gain of 0 and is refused. So is one of which the
        // player has no plain stack, since the extension is stored there.
        if (gain == 0 || player.Get<Stock>().Plain(productId) is not { } stack) throw new Refusal($"The limit of {productId} is fixed.");

        // The price is worked out from the allowance before this extension, so the stack may be
        // raised only afterwards.
        var diamonds = LimitExtension.Diamonds(AllowanceOf(stack), name => constants[name]);
        payments.TakeAgreed(player, new BalancePrice(diamonds, Currency.Premium), pricePayed);
        stack.ExtendedBuyCount += gain;
    }

    /// <summary>
    /// Without a plain stack the default allowance applies, as nothing has been counted yet.
    /// </summary>
    public static Allowance AllowanceOf(Stack? plain) =>
        plain is null ? default : new(plain.BuyCount, plain.ExtendedBuyCount, plain.BuyLimitActionIncrease, plain.ManuallyUnlocked);
}
