using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Popularity;

/// <summary>How popular a park must be for so many visitors.</summary>
public sealed class VOPopularityLevelTemplate
{
    /// <summary>The visitors.</summary>
    [JsonProperty("visitors")]
    public int Level { get; set; }

    [JsonProperty("needed_popularity")]
    public int NeededPopularity { get; set; }
}
