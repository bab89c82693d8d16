namespace Halvorn.Fennic.Server.Features.Parks;

/// <summary>Something that visitors have to walk to.</summary>
internal interface IReached
{
    /// <summary>As the game has last reported it. What a park begins with lies at its paths.</summary>
    bool ConnectedToEntrance { get; set; }
}
