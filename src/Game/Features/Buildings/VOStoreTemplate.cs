using Halvorn.Fennic.Rules.Parks;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Buildings;

/// <summary>What a store sells, and how.</summary>
public sealed class VOStoreTemplate
{
    [JsonProperty("store_types")]
    public List<StoreType> StoreTypes { get; set; } = [];

    [JsonProperty("money_cap")]
    public int MoneyCap { get; set; }

    /// <summary>What one purchase brings.</summary>
    [JsonProperty("money_increase")]
    public float MoneyIncrease { get; set; }

    /// <summary>How long one takes, in seconds.</summary>
    [JsonProperty("buy_duration")]
    public int BuyDuration { get; set; }
}
