using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Social.Friends.Recruiting;

/// <summary>What a recruiter gets: money, pieces of a product, or packs of cards.</summary>
public sealed class RecruitReward
{
    public const string BALANCE = "GrantBalanceAction", PRODUCT = "AddProductAction", BOOSTER = "AddBoosterAction";

    public int Amount { get; set; }

    public string? ProductId { get; set; }

    public string? BoosterId { get; set; }

    public Currency Currency { get; set; }

    public string Type { get; set; } = "";

    /// <summary>The product that it looks like; none for money.</summary>
    public string? ShownProduct => Type switch
    {
        PRODUCT => ProductId,
        BOOSTER => $"product_{BoosterId}",
        _ => null,
    };
}
