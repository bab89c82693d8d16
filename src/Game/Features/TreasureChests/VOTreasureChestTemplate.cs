using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Rules.TreasureChests;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.TreasureChests;

/// <summary>A kind of treasure chest.</summary>
public sealed class VOTreasureChestTemplate
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = new();

    [JsonProperty("spawn_base_time_minutes")]
    public int SpawnTimeBaseMinutes { get; set; }

    [JsonProperty("spawn_increase_time_minutes")]
    public int SpawnTimeIncreaseMinutes { get; set; }

    public int MaxTimeMinutes { get; set; }

    /// <summary>What may lie in it. The server draws; here they only fill the wheel.</summary>
    public List<VOTreasureAction> Actions { get; set; } = [];

    [JsonIgnore]
    public ChestTimes Times => new(SpawnTimeBaseMinutes, SpawnTimeIncreaseMinutes, MaxTimeMinutes);
}
