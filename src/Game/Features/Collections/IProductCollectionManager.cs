using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Features.Collections;

/// <summary>Knows the collections, and how far the player is with them.</summary>
public interface IProductCollectionManager
{
    IEnumerable<IProductCollection> GetCollections(IReadOnlyList<ParkType> parkTypes);

    bool IsCollectionRedeemed(string id);

    bool IsCollectionAvailable(string id);

    /// <summary>Nothing happens if it is open or redeemed already.</summary>
    void MakeCollectionAvailable(string id);
}
