/*
 * Holds one bundle as read from JSON, where only the marked properties take part, and turns its
 * banner parameters into a list for the texts.
 */
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Economy.Prices;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Events.Boosters;

/// <inheritdoc cref="IBoosterEventShopItem"/>
[JsonObject(MemberSerialization.OptIn)]
public sealed class VOBoosterEventShopItem : IBoosterEventShopItem
{
    [JsonProperty("_id")] public MongoId Id { get; set; } = "0";
    [JsonProperty] public string BoosterId { get; set; } = "";
    [JsonProperty] public int BoosterAmount { get; set; }
    [JsonProperty] public VOPrice Price { get; set; } = new();
    [JsonProperty] public BoosterEventBannerType BannerType { get; set; }

    /// <summary>With semicolons between them.</summary>
    [JsonProperty] public string BannerParams { get; set; } = "";

    /// <summary>
    /// Split at the first read and then kept, so a later change of BannerParams has no effect.
    /// "a;1" gives "a" and "1", a name followed by its value.
    /// </summary>
    public IReadOnlyList<string> BannerLocaTokens => field ??= BannerParams.Split(';');
}
