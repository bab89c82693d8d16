using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.SeasonPass.Shop;

/// <summary>The sections of a season's shop: what is there for how many more seasons, or always. None where a section is missing.</summary>
public sealed class VOSeasonPassShopProducts
{
    [JsonProperty("seasons_left_3")] public List<VOSeasonPassShopProduct>? SeasonsLeft3 { get; set; }
    [JsonProperty("seasons_left_2")] public List<VOSeasonPassShopProduct>? SeasonsLeft2 { get; set; }
    [JsonProperty("seasons_left_1")] public List<VOSeasonPassShopProduct>? SeasonsLeft1 { get; set; }
    public List<VOSeasonPassShopProduct>? SeasonsAll { get; set; }

    public bool Has(VOSeasonPassShopProduct product) => new[] { SeasonsLeft3, SeasonsLeft2, SeasonsLeft1, SeasonsAll }
        .Any(section => section?.Exists(one => one.ID == product.ID) == true);
}
