using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Boosters;

/// <summary>Says which products lie in a pack more often, and how long.</summary>
public sealed class VOBoosterConfig
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = new();

    [JsonProperty("start")]
    public EpochTime Start { get; set; } = null!;

    [JsonProperty("end")]
    public EpochTime End { get; set; } = null!;

    [JsonProperty("booster_id")]
    public MongoId BoosterId { get; set; } = new();

    [JsonProperty("boosted_items")]
    public List<string> BoostedItems { get; set; } = [];

    [JsonIgnore]
    public bool IsRunning => Start <= EpochTime.NOW() && End > EpochTime.NOW();
}
