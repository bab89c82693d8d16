/*
 * Holds one kind of pack as read from JSON and offers it through the read-only interface. Texts
 * and icon names are built from the id, while GetPrice picks what the player pays from the list of
 * prices and his level.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Rules.Boosters;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Parks;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Boosters;

/// <inheritdoc cref="IBoosterTemplate"/>
public sealed class VOBoosterTemplate : IBoosterTemplate
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = new();

    [JsonProperty("base_prices")]
    public List<IBasePrice> Prices { get; set; } = [];

    public List<VOBoosterRarity> Rarities { get; set; } = [];

    [JsonProperty("skin")]
    public string ProductIcon { get; set; } = "";

    public List<ParkType> ParkTypes { get; set; } = [];

    public int Order { get; set; }

    /// <summary>
    /// Not part of the JSON: it is empty until other code sets it.
    /// </summary>
    [JsonIgnore]
    public IReadOnlyList<IBoostedItem> Boosted { get; set; } = [];

    IReadOnlyList<IBasePrice> IBoosterTemplate.Prices => Prices;
    IReadOnlyList<IBoosterRarity> IBoosterTemplate.Rarities => Rarities;
    IReadOnlyList<ParkType> IBoosterTemplate.ParkTypes => ParkTypes;

    public string NameTranslation => Loca.Get($"booster_{Id}_name");
    public string DescriptionTranslation => Loca.Get($"booster_{Id}_description");
    public string ContentDescriptionTranslation => Loca.Get($"booster_{Id}_description_content");
    public string Icon => $"icon_{Id}";
    public string IconSmall => $"icon_{Id}_small";

    public IBasePrice? GetPrice(int userLevel, bool noProductPrice)
    {
        // The product comes first, but only if it is allowed and the player's balance covers it;
        // it is returned as it stands, without regard to the level.
        if (!noProductPrice && Prices.OfType<VOProductPrice>().FirstOrDefault() is { } product
            && ServiceLocator.GetService<IBalanceProvider>().HasSufficientBalance(product) == PaymentFailure.None)
            return product;
        // Without a money price there is nothing to fall back on, so callers have to expect null.
        if (Prices.OfType<IPrice>().FirstOrDefault() is not { } price) return null;
        // The listed amount is only the base; the level can change both amount and currency, so a
        // new price is made and the listed one stays untouched.
        var (amount, currency) = PackTrade.PriceAt(userLevel, price.Amount, price.Currency);
        return new VOPrice(amount, currency);
    }
}
