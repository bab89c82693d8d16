/*
 * Holds the data that contests have in common, mapped to the names in the JSON, and leaves it to
 * each subclass what Donate does.
 */
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <inheritdoc/>
public abstract class VOGuildContest : IGuildContest
{
    [JsonProperty("_id")] public MongoId Id { get; set; } = new();
    [JsonProperty("end_date")] public EpochTime? EndData { get; set; }
    public string RewardProductId { get; set; } = "";
    public string TemplateId { get; set; } = "";
    [JsonProperty("reward_amount")] public int MaxAmount { get; set; }
    public Dictionary<string, int> Score { get; set; } = [];
    public string Provider { get; set; } = "";
    public int Participants { get; set; }

    /// <summary>
    /// The interface hands out the same dictionary as read-only, so scores that are changed through
    /// the class show there too.
    /// </summary>
    IReadOnlyDictionary<string, int> IGuildContest.Score => Score;

    public abstract void Donate(IReadOnlyDictionary<MongoId, int> products);
}
