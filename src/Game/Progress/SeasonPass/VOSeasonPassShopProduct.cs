using Halvorn.Fennic.Progress.Actions;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.SeasonPass;

/// <summary>Something that is sold for points of the season.</summary>
public sealed class VOSeasonPassShopProduct
{
    [JsonProperty("id")] public string ID { get; set; } = "";
    [JsonProperty("price")] public int Price { get; set; }
    [JsonProperty("actions")] public List<IAction> Actions { get; set; } = [];
}
