using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Rules.ShellGame;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Games.ShellGame;

/// <summary>One shell game, from its first cycle to its last.</summary>
public sealed class ShellgameConfig
{
    [JsonProperty("_id")]
    public MongoId Id { get; set; } = new();

    [JsonProperty("start_date")]
    public EpochTime StartDate { get; set; } = null!;

    [JsonProperty("shells")]
    public List<Shell> Shells { get; set; } = [];

    /// <summary>In seconds.</summary>
    [JsonProperty("open_cycle_duration")]
    public int OpenCycleDuration { get; set; }

    [JsonIgnore]
    public EpochTime EndDate => new(Cycles.End);

    [JsonIgnore]
    public ShellCycles Cycles => new(StartDate.ToLong(), OpenCycleDuration);
}
