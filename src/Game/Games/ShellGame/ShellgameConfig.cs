/*
 * Holds the start, cycle length and shells of one game as they are read from JSON, and derives
 * everything else about its time from them.
 */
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

    public EpochTime StartDate { get; set; } = null!;

    public List<Shell> Shells { get; set; } = [];

    /// <summary>In seconds.</summary>
    public int OpenCycleDuration { get; set; }

    [JsonIgnore]
    public EpochTime EndDate => new(Cycles.End);

    /// <summary>
    /// Computed anew at each access, so StartDate must be set before this or EndDate is read.
    /// </summary>
    [JsonIgnore]
    public ShellCycles Cycles => new(StartDate.ToLong(), OpenCycleDuration);
}
