using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Progress.SeasonPass.Shop;
using Halvorn.Fennic.Rules.SeasonPass;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.SeasonPass;

/// <summary>A season: a track of levels, a shop, and the time in which they are there.</summary>
public sealed class VOSeasonPass
{
    /// <summary>The row that its beginning opens.</summary>
    public SeasonPassType Type { get; set; }

    [JsonProperty("_id")] public string Id { get; set; } = "";
    public EpochTime StartDate { get; set; } = new(0L);
    public EpochTime EndDate { get; set; } = new(0L);

    /// <summary>Numbered from 1.</summary>
    public List<VOSeasonPassLevelTemplate> Levels { get; set; } = [];

    [JsonProperty("shop_packages")] public List<VOSeasonPassCurrencyPackages> Packages { get; set; } = [];
    public VOSeasonPassShopProducts ShopProducts { get; set; } = new();

    [JsonIgnore] public bool IsRunning => StartDate.isPast() && !EndDate.isPast();
}
