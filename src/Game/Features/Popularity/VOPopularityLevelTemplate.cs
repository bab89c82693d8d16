/*
 * Holds one step of the popularity ladder as JSON fills it: the key "visitors" goes into Level,
 * which IPopularityStep hands out again as Visitors.
 */
using Halvorn.Fennic.Rules.Popularity;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Popularity;

/// <inheritdoc cref="IPopularityStep"/>
public sealed class VOPopularityLevelTemplate : IPopularityStep
{
    /// <summary>The visitors.</summary>
    [JsonProperty("visitors")]
    public int Level { get; set; }

    public int NeededPopularity { get; set; }

    int IPopularityStep.Visitors => Level;
}
