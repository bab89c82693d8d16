using Halvorn.Fennic.Rules.Economy;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Friends.Recruiting;

/// <summary>What a recruiter gets: money, pieces of a product, or packs of cards.</summary>
public sealed class RecruitReward
{
    public const string BALANCE = "GrantBalanceAction", PRODUCT = "AddProductAction", BOOSTER = "AddBoosterAction";

    [JsonProperty("amount")]
    public int Amount { get; set; }

    [JsonProperty("product_id")]
    public string? ProductId { get; set; }

    [JsonProperty("booster_id")]
    public string? BoosterId { get; set; }

    [JsonProperty("currency")]
    public Currency Currency { get; set; }

    [JsonProperty("type")]
    public string Type { get; set; } = "";

    /// <summary>The product that it looks like; none for money.</summary>
    public string? ShownProduct => Type switch
    {
        PRODUCT => ProductId,
        BOOSTER => $"product_{BoosterId}",
        _ => null,
    };
}
