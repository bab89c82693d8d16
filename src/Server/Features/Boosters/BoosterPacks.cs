using Halvorn.Fennic.Rules.Boosters;
using Halvorn.Fennic.Rules.Items;
using Halvorn.Fennic.Rules.Statistics;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Economy;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Statistics;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Boosters;

/// <summary>Gives and sells players packs of cards, and opens them.</summary>
internal sealed class BoosterPacks(BoosterTemplates templates, CardDeck deck, Payments payments, GameConstants constants) : IFeature
{
    private const string Key = "product_booster_key";

    private CardRules Rules => new((int)constants["booster_free_cards_amount"]);

    [UserRecord]
    public IReadOnlyList<BoosterPack> Boosters(Player player) => player.Get<OwnedPacks>().Packs;

    [Action]
    public object AddBooster(Player player, string boosterId, ReportedIds reported, int amount = 1)
    {
        var ids = reported.GetList("booster_ids", amount);
        foreach (var id in ids) Add(player, boosterId, id);
        return new { BoosterIds = ids };
    }

    /// <param name="isProduct">He pays with the product that stands for the pack.</param>
    [Command]
    public void BuyBooster(Player player, string templateId, string boosterInstanceId, bool isProduct, Price pricePayed)
    {
        var template = templates[templateId];
        if (isProduct)
        {
            payments.TakeAgreed(player, template.ProductPrice ?? throw new Refusal($"{templateId} is no product."), pricePayed);
        }
        else
        {
            CheckRoom(player, templateId, 1);
            var price = template.PriceAt(player.Get<Experience>().Level) ?? throw new Refusal($"{templateId} is not for sale.");
            payments.TakeAgreed(player, price, pricePayed);
        }
        Add(player, templateId, boosterInstanceId);
    }

    /// <summary>Refuses to sell the player more packs of a kind than he may have.</summary>
    public void CheckRoom(Player player, string templateId, int amount)
    {
        var stored = templates[templateId].ProductPrice is { } product ? player.Get<Stock>().CountOf(product.ProductId) : 0;
        if (!PackTrade.MayBuy(player.Get<OwnedPacks>().Unopened(templateId), stored, amount, (int)constants["booster_limit"]))
            throw new Refusal("He has as many packs of this kind as he may.");
    }

    /// <returns>The pack with its cards, which are the same whenever it is asked for them.</returns>
    [Command]
    public BoosterPack OpenBooster(Player player, string boosterInstanceId)
    {
        var pack = Find(player, boosterInstanceId);
        if (!pack.Opened) pack.Items = deck.Draw(pack, player.Now);
        return pack;
    }

    [Command]
    public void RevealBoosterItem(Player player, string boosterId, string itemId)
    {
        var pack = Find(player, boosterId);
        var card = pack.Items.Find(card => card.Id == itemId) ?? throw new Refusal("There is no such card in the pack.");
        if (card.Opened) return;
        if (Rules.TakesKey(pack.Items.Count(other => other.Opened))) UseKey(player);
        card.Opened = true;
    }

    /// <summary>The cards that were not turned over are lost.</summary>
    /// <param name="userProductIds">For each other card the stack that takes it.</param>
    [Command]
    public void RedeemBoosterItems(Player player, string boosterId, string[] userProductIds)
    {
        var pack = Find(player, boosterId);
        var won = pack.Items.FindAll(card => card.Opened);
        if (!pack.Opened || !Rules.MayRedeem(won.Count, pack.Items.Count) || won.Count != userProductIds.Length)
            throw new Refusal("The pack can't be cashed in like that.");
        foreach (var (card, stack) in won.Zip(userProductIds)) player.Get<Stock>().Add(card.ProductId, 1, player.Now, id: stack);
        player.Get<OwnedPacks>().Packs.Remove(pack);
        player.Get<PlayerStatistics>().Raise(Tallies.BoosterOpened(pack.TemplateId));
    }

    /// <param name="player">Who gets it.</param>
    /// <param name="template">Its kind.</param>
    /// <param name="id">The client's name for it.</param>
    public void Add(Player player, string template, string id)
    {
        var packs = player.Get<OwnedPacks>().Packs;
        if (!ObjectId.IsValid(id) || packs.Exists(pack => pack.Id == id)) throw new Refusal($"\"{id}\" can't be the name of a pack.");
        packs.Add(new BoosterPack(id, templates[template].Id, player.Get<Experience>().Level));
    }

    private static BoosterPack Find(Player player, string id) =>
        player.Get<OwnedPacks>().Packs.Find(pack => pack.Id == id) ?? throw new Refusal("He has no such pack.");

    /// <summary>A key that is gone makes room for buying another one.</summary>
    private static void UseKey(Player player)
    {
        var keys = player.Get<Stock>().Use(Key);
        keys.BuyCount = SellPrices.BuyCountAfter(keys.BuyCount, 1);
    }
}
