using Halvorn.Fennic.Park.Instances;

namespace Halvorn.Fennic.Features.Popularity;

/// <summary>Knows how popular parks are.</summary>
public interface IPopularityManager
{
    /// <summary>How many visitors come to a park that is so popular.</summary>
    int CalcLevel(long popularity);

    long GetPopularityForInstance(Instance instance);
}
