namespace Halvorn.Fennic.Features.Popularity;

/// <summary>How popular a park is, and where that lies between two levels.</summary>
public interface IPopularityLevel
{
    /// <summary>So many visitors come for it.</summary>
    int CurrentLevel { get; }

    long Popularity { get; }
    long CurrentLevelPopularity { get; }

    /// <summary>0 at the highest level.</summary>
    long NextLevelPopularity { get; }
}
