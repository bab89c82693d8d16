using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Progress.Actions;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Events.CurrencyOffers;

/// <summary>One offer in the shop of an event's currency.</summary>
public sealed class VOEventShopItem
{
    public MongoId Id { get; set; } = "0";
    [JsonProperty("rewards")] public List<IAction> Actions { get; set; } = [];
    [JsonProperty("price")] public VOPrice BasePrice { get; set; } = new();

    /// <summary>What its badge promises; below 1 it has none.</summary>
    public int BonusPercent { get; set; }
}
