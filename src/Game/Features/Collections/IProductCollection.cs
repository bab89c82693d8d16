using Halvorn.Fennic.Progress.Actions;

namespace Halvorn.Fennic.Features.Collections;

/// <summary>Products that bring a reward to the player who has them all.</summary>
public interface IProductCollection
{
    string Id { get; }
    string Name { get; }
    ProductCollectionCategory Category { get; }
    IReadOnlyList<string> ProductIds { get; }
    IAction Reward { get; }

    /// <summary>None before the server has said how far the player is.</summary>
    IReadOnlyList<string>? CollectedProductIds { get; }
}
