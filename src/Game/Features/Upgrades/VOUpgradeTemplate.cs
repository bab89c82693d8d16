/*
 * Holds the data of one upgrade stage and derives its texts and its price from them. GetPrice asks
 * the balance provider anew on each call, so its answer can switch between products and money as
 * the player's stock changes. It is null if the products don't suffice and no balance price is
 * listed.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Upgrades;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Upgrades;

/// <inheritdoc cref="IUpgradeStage"/>
public sealed class VOUpgradeTemplate : IUpgradeStage
{
    public string Id { get; set; } = "";
    public int Stage { get; set; }

    /// <summary>In seconds.</summary>
    public int UpgradeDuration { get; set; }

    public int MinLevel { get; set; }

    public List<VOUpgradeBonusTemplate> UpgradeBoni { get; set; } = [];

    public List<VOProductEntry> RequiredProducts { get; set; } = [];

    /// <summary>One of them is paid.</summary>
    public IBasePrice[] Price { get; set; } = [];

    public string? Icon { get; set; }

    /// <summary>
    /// Looked up on first read and then kept, so Id must be set before; an Id of "till_2" asks for
    /// "till_2_name".
    /// </summary>
    [JsonIgnore] public string Translation => field ??= Loca.Get($"{Id}_name");
    [JsonIgnore] public string DescriptionTranslation => field ??= Loca.Get($"{Id}_description");

    /// <summary>Products if the player has enough of them, otherwise money.</summary>
    public IBasePrice? GetPrice() => Array.Find(Price, static price => price.Type == PriceType.Product) is VOProductPrice products
        && ServiceLocator.GetService<IBalanceProvider>().HasSufficientBalance(products) == PaymentFailure.None
        ? products : Array.Find(Price, static price => price.Type == PriceType.Balance) as VOPrice;
}
