/*
 * Plain data about one reward, which RedeemContestRewardCommand takes to show it, to run its
 * action and to name it to the server.
 */
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Progress.Actions;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>What the player has won with his guild.</summary>
public sealed class VOGuildContestReward
{
    [JsonProperty("_id")] public MongoId Id { get; set; } = new();
    public MongoId ContestId { get; set; } = new();
    public MongoId TemplateId { get; set; } = new();
    public MongoId UserId { get; set; } = new();

    /// <summary>What was given in the contest.</summary>
    public string ProductId { get; set; } = "";

    public bool Redeemed { get; set; }
    public int Rank { get; set; }
    public EpochTime? Created { get; set; }
    /// <summary>
    /// Null is allowed: RedeemContestRewardCommand then runs nothing and sends null as the
    /// parameters.
    /// </summary>
    [JsonProperty("reward")] public IAction? RewardAction { get; set; }
}
