using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Economy.Prices;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Events.Boosters;

/// <inheritdoc cref="IBoosterEventShopItem"/>
[JsonObject(MemberSerialization.OptIn)]
public sealed class VOBoosterEventShopItem : IBoosterEventShopItem
{
    [JsonProperty("_id")] public MongoId Id { get; set; } = "0";
    [JsonProperty("booster_id")] public string BoosterId { get; set; } = "";
    [JsonProperty("booster_amount")] public int BoosterAmount { get; set; }
    [JsonProperty("price")] public VOPrice Price { get; set; } = new();
    [JsonProperty("banner_type")] public BoosterEventBannerType BannerType { get; set; }

    /// <summary>With semicolons between them.</summary>
    [JsonProperty("banner_params")] public string BannerParams { get; set; } = "";

    public IReadOnlyList<string> BannerLocaTokens => field ??= BannerParams.Split(';');
}
