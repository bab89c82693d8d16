using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Boosters;

/// <summary>Says which products lie in a pack more often, and how long.</summary>
public sealed class VOBoosterConfig
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = new();

    public EpochTime Start { get; set; } = null!;

    public EpochTime End { get; set; } = null!;

    public MongoId BoosterId { get; set; } = new();

    public List<string> BoostedItems { get; set; } = [];

    [JsonIgnore]
    public bool IsRunning => Start <= EpochTime.NOW() && End > EpochTime.NOW();
}
