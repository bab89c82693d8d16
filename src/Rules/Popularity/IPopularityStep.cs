namespace Halvorn.Fennic.Rules.Popularity;

/// <summary>How popular a park must be for so many visitors.</summary>
public interface IPopularityStep
{
    int Visitors { get; }
    int NeededPopularity { get; }
}
