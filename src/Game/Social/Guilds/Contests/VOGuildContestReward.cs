using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Progress.Actions;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>What the player has won with his guild.</summary>
public sealed class VOGuildContestReward
{
    [JsonProperty("_id")] public MongoId Id { get; set; } = new();
    [JsonProperty("contest_id")] public MongoId ContestId { get; set; } = new();
    [JsonProperty("template_id")] public MongoId TemplateId { get; set; } = new();
    [JsonProperty("user_id")] public MongoId UserId { get; set; } = new();

    /// <summary>What was given in the contest.</summary>
    [JsonProperty("product_id")] public string ProductId { get; set; } = "";

    [JsonProperty("redeemed")] public bool Redeemed { get; set; }
    [JsonProperty("rank")] public int Rank { get; set; }
    [JsonProperty("created")] public EpochTime? Created { get; set; }
    [JsonProperty("reward")] public IAction? RewardAction { get; set; }
}
