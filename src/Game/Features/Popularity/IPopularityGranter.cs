namespace Halvorn.Fennic.Features.Popularity;

/// <summary>A module of something that visitors come for.</summary>
public interface IPopularityGranter
{
    int Popularity { get; }
}
