using Newtonsoft.Json;

namespace Halvorn.Fennic.Economy.Packages;

/// <summary>Something that is sold for real money, as the game's server describes it.</summary>
public sealed class VOPaymentPackage
{
    [JsonProperty("_id")]
    public string Id { get; set; } = "";

    /// <summary>By which the store knows it.</summary>
    [JsonProperty("package_id")]
    public string PackageId { get; set; } = "";

    /// <summary>What the store sells in its place, if anything.</summary>
    [JsonProperty("replacement_package_id")]
    public string? ReplacementPackageId { get; set; }

    [JsonIgnore]
    public string SoldId => ReplacementPackageId ?? PackageId;

    [JsonProperty("category")]
    public PaymentItemCategory Category { get; set; }

    /// <summary>Of diamonds.</summary>
    [JsonProperty("amount")]
    public int Amount { get; set; }

    [JsonProperty("payment_items")]
    public Choices? PaymentItems { get; set; }

    /// <summary>It has to be unlocked first.</summary>
    [JsonProperty("temporary")]
    public bool Temporary { get; set; }

    /// <summary>So many days later it can be had again.</summary>
    [JsonProperty("every_days")]
    public int EveryDays { get; set; }

    [JsonProperty("once")]
    public bool Once { get; set; }

    /// <summary>A row of the season's rewards can be had from this level of the season on.</summary>
    [JsonProperty("season_level")]
    public int SeasonLevel { get; set; }

    [JsonProperty("icon")]
    public string? Icon { get; set; }

    /// <summary>The player gets one of the lists.</summary>
    public sealed record Choices(IReadOnlyList<IReadOnlyList<VOPaymentItemAmount>> Items);
}
