/*
 * Reads the kinds of card packs from their table and serves them to the server and the game. Other
 * classes look a pack up by id, while GetTemplates tells the game about prices, chances and the
 * coming boosts from BoostedItems. GetTexts gives the names in both languages.
 */
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Items;
using Halvorn.Fennic.Server.Features.Economy;

namespace Halvorn.Fennic.Server.Features.Boosters;

/// <summary>The kinds of card packs.</summary>
internal sealed class BoosterTemplates(Tables tables, BoostedItems boosts) : IFeature
{
    private readonly IReadOnlyList<BoosterTemplate> templates = tables.Read<BoosterTemplate>("boosters");

    /// <summary>
    /// An unknown id ends in a refusal, so callers never get null.
    /// </summary>
    public BoosterTemplate this[string id] =>
        templates.FirstOrDefault(template => template.Id == id) ?? throw new Refusal($"There is no card pack \"{id}\".");

    /// <summary>What a pack costs in diamonds.</summary>
    public long DiamondsFor(string booster) =>
        this[booster].Prices.OfType<BalancePrice>().First(price => price.Currency == Currency.Premium).Amount;

    /// <summary>
    /// A pack that can't be bought has null for its prices instead of an empty list, and rarities
    /// without a chance are left out.
    /// </summary>
    [Templates("booster", "getBoosterTemplates")]
    public object GetTemplates() => new
    {
        Booster = templates.Select(booster => new
        {
            _id = booster.Id,
            BasePrices = booster.Prices is [] ? null : booster.Prices,
            Rarities = Enum.GetValues<ProductRarity>().Where(rarity => booster.ChanceOf(rarity) > 0).Select(rarity => new
            {
                Rarity = rarity, Chance = (double)booster.ChanceOf(rarity), FixedAmount = booster.FixedAmountOf(rarity),
            }),
            Skin = $"icon_product_{booster.Id}",
            ParkTypes = booster.Parks,
            booster.Order,
        }),
        Configs = boosts.Coming().Select(boost => new
        {
            _id = boost.Id, boost.Start, boost.End, BoosterId = boost.Booster, BoostedItems = boost.Products,
        }),
    };

    /// <summary>
    /// The key is built from the pack's id, as in "booster_x_name" for a pack "x".
    /// </summary>
    [Texts]
    public IEnumerable<Text> GetTexts() =>
        templates.Select(booster => new Text($"booster_{booster.Id}_name", booster.NameEn, booster.NameDe));
}
