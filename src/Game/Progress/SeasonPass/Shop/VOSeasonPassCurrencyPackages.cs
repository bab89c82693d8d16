using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Progress.Actions;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.SeasonPass.Shop;

/// <summary>Points of the season for diamonds.</summary>
public sealed class VOSeasonPassCurrencyPackages
{
    [JsonProperty("id")] public string ID { get; set; } = "";
    [JsonProperty("rewards")] public List<IAction> Rewards { get; set; } = [];
    [JsonProperty("price")] public VOPrice Price { get; set; } = new();
    [JsonProperty("bonus_percent")] public int BonusPercent { get; set; }
}
