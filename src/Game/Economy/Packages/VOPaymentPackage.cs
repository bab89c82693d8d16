using Newtonsoft.Json;

namespace Halvorn.Fennic.Economy.Packages;

/// <summary>Something that is sold for real money, as the game's server describes it.</summary>
public sealed class VOPaymentPackage
{
    [JsonProperty("_id")]
    public string Id { get; set; } = "";

    /// <summary>By which the store knows it.</summary>
    public string PackageId { get; set; } = "";

    /// <summary>What the store sells in its place, if anything.</summary>
    public string? ReplacementPackageId { get; set; }

    [JsonIgnore]
    public string SoldId => ReplacementPackageId ?? PackageId;

    public PaymentItemCategory Category { get; set; }

    /// <summary>Of diamonds.</summary>
    public int Amount { get; set; }

    public Choices? PaymentItems { get; set; }

    /// <summary>It has to be unlocked first.</summary>
    public bool Temporary { get; set; }

    /// <summary>So many days later it can be had again.</summary>
    public int EveryDays { get; set; }

    public bool Once { get; set; }

    public string? Icon { get; set; }

    /// <summary>The player gets one of the lists.</summary>
    public sealed record Choices(IReadOnlyList<IReadOnlyList<VOPaymentItemAmount>> Items);
}
