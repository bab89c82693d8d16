using Halvorn.Fennic.Rules.Guilds.Contests;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>What the guilds get whose places are in this band.</summary>
public sealed class GuildContestRewardInfo : IRankBand
{
    public int MinRank { get; set; }

    /// <summary>0 for a band without an end.</summary>
    public int MaxRank { get; set; }

    [JsonProperty("xp")] public int GuildXp { get; set; }

    /// <summary>How much of a whole prize its parts make.</summary>
    public int PartsPercent { get; set; }
}
