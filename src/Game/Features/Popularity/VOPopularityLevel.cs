namespace Halvorn.Fennic.Features.Popularity;

/// <inheritdoc cref="IPopularityLevel"/>
public sealed record VOPopularityLevel(int CurrentLevel, long Popularity, long CurrentLevelPopularity, long NextLevelPopularity)
    : IPopularityLevel;
