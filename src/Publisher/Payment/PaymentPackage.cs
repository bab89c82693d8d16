using System.Globalization;
using Newtonsoft.Json;

namespace Marvet.Payment;

/// <summary>Something that a store sells for real money.</summary>
public sealed class PaymentPackage
{
    /// <summary>By which the game knows it.</summary>
    [JsonProperty("identifier")]
    public string Identifier { get; set; } = "";

    /// <summary>By which the store knows it.</summary>
    [JsonProperty("store_id")]
    public string StoreId { get => field ?? Identifier; set; }

    [JsonProperty("price")]
    public double Price { get; set; }

    /// <summary>As in ISO 4217.</summary>
    [JsonProperty("currency_code")]
    public string CurrencyCode { get; set; } = "";

    /// <summary>What the player reads. Only the store knows how it writes a price.</summary>
    [JsonIgnore]
    public string PriceString { get => field ?? string.Create(CultureInfo.InvariantCulture, $"{Price:0.00} {CurrencyCode}"); set; }
}
