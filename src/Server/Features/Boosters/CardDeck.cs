/*
 * Draws random products by the rules of a pack. A draw settles the rarity first, by the chances of
 * the template, and then a product of that rarity that fits the level, where boosted products
 * count several times. Draw fills a whole pack, and DrawOne and AddRandomBoosterProduct yield a
 * single piece. All chance comes from options.Luck.
 */
using Halvorn.Fennic.Rules.Items;
using Halvorn.Fennic.Server.Features.Constants;
using Halvorn.Fennic.Server.Features.Items;
using Halvorn.Fennic.Server.Features.Levels;
using Halvorn.Fennic.Server.Features.Warehouse;

namespace Halvorn.Fennic.Server.Features.Boosters;

/// <summary>Draws what lies in the packs.</summary>
internal sealed class CardDeck(
    Catalogue catalogue, BoosterTemplates templates, BoostedItems boosts, GameConstants constants, ServerOptions options) : IFeature
{
    /// <summary>
    /// The level is the one stored in the pack, but the boosts are those in force at the time of
    /// opening.
    /// </summary>
    public List<BoosterCard> Draw(BoosterPack pack, DateTimeOffset now)
    {
        var template = templates[pack.TemplateId];
        var (content, boosted) = (ContentOf(template), boosts.In(template.Id, now));
        // The guaranteed rarities take the first places and the rest are drawn. With two sure ones
        // and five cards, places 0 and 1 are fixed and 2 to 4 are left to chance.
        var sure = Enum.GetValues<ProductRarity>().SelectMany(rarity => Enumerable.Repeat(rarity, template.FixedAmountOf(rarity))).ToList();
        return
        [
            .. Enumerable.Range(0, (int)constants["booster_cards_amount"])
                .Select(place => place < sure.Count ? sure[place] : DrawRarity(template))
                .Select(rarity => new BoosterCard(ObjectId.New(), DrawProduct(content, rarity, pack.Level, boosted).Id)),
        ];
    }

    /// <summary>A single piece of what a pack can hold. Only a reply can tell the game of it.</summary>
    [Action]
    public object AddRandomBoosterProduct(Player player, string boosterTemplateId, bool ignoreRarities = false)
    {
        var level = player.Get<Experience>().Level;
        // Without rarities, each product within reach is equally likely and boosts don't count.
        var drawn = ignoreRarities
            ? OneOf(WithinReach(ContentOf(templates[boosterTemplateId]), level)) : DrawOne(boosterTemplateId, level, player.Now);
        return new { AddedProduct = Warehouses.Told(player.Get<Stock>().Add(drawn.Id, 1, player.Now)) };
    }

    /// <summary>A single card of a pack, for a player of this level.</summary>
    public Product DrawOne(string packId, int level, DateTimeOffset now)
    {
        var template = templates[packId];
        return DrawProduct(ContentOf(template), DrawRarity(template), level, boosts.In(template.Id, now));
    }

    /// <summary>
    /// Products that name no packs have null here and are left out.
    /// </summary>
    private List<Product> ContentOf(BoosterTemplate template) =>
        [.. catalogue.All.Where(product => product.InBooster?.Contains(template.Id) == true)];

    private ProductRarity DrawRarity(BoosterTemplate template)
    {
        var rarities = Enum.GetValues<ProductRarity>();
        // The chances are weights and need not add up to 100, but one must be above zero. With
        // weights 70, 25 and 5, a ticket of 80 falls to 10 after the first and to -15 after the
        // second, so the second is drawn.
        var ticket = options.Luck.Next(rarities.Sum(template.ChanceOf));
        return rarities.First(rarity => (ticket -= template.ChanceOf(rarity)) < 0);
    }

    /// <summary>A pack without anything of the rarity holds something else in its place.</summary>
    private Product DrawProduct(List<Product> content, ProductRarity rarity, int level, IReadOnlyList<string> boosted)
    {
        // Boosts work only inside the chosen rarity and don't make the rarity itself likelier.
        // With a factor of 3, a boosted product is listed once with the others and twice more.
        var fitting = content.FindAll(product => product.Rarity == rarity);
        var reach = WithinReach(fitting.Count > 0 ? fitting : content, level);
        // A likelier product has several tickets.
        return OneOf([
            .. reach, .. reach.Where(product => boosted.Contains(product.Id))
                .SelectMany(product => Enumerable.Repeat(product, (int)constants["booster_boost_factor"] - 1)),
        ]);
    }

    /// <summary>What fits the player's level, or else comes first.</summary>
    private static List<Product> WithinReach(List<Product> products, int level)
    {
        // Raises the level to the lowest one on offer, so the result is never empty. At level 5,
        // with products from levels 8 and 10, only that of level 8 is left. The list itself must
        // not be empty, because Min would throw.
        var reached = Math.Max(level, products.Min(product => product.MinLevel));
        return products.FindAll(product => product.MinLevel <= reached);
    }

    /// <summary>
    /// Each entry has the same chance, so an entry listed three times is three times as likely.
    /// </summary>
    private Product OneOf(List<Product> products) => products[options.Luck.Next(products.Count)];
}
