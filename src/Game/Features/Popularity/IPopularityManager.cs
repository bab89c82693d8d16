using Halvorn.Fennic.Park.Instances;

namespace Halvorn.Fennic.Features.Popularity;

/// <summary>Knows how popular parks are.</summary>
public interface IPopularityManager
{
    /// <summary>Of the player's park; none before the first one is there.</summary>
    IPopularityLevel? PopularityLevel { get; }

    IPopularityLevel CalcLevel(long popularity);

    /// <param name="instance">Any park.</param>
    /// <param name="ignoreNeed">As if nothing in it were thirsty, hungry or cut off. That is what visitors come for.</param>
    long GetPopularityForInstance(Instance instance, bool ignoreNeed);
}
