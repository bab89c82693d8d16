using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Features.Items;

namespace Halvorn.Fennic.Features.Boosters;

/// <summary>A card of a pack.</summary>
public interface IBoosterItem
{
    MongoId Id { get; }

    /// <summary>The player has turned it over.</summary>
    bool Opened { get; }

    MongoId ProductId { get; }
    IProductTemplate Product { get; }
}
