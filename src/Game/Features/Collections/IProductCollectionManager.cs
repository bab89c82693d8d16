using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Features.Collections;

/// <summary>Knows the collections, and how far the player is with them.</summary>
public interface IProductCollectionManager
{
    /// <summary>Those that are open to the player and belong to one of these parks.</summary>
    IEnumerable<IProductCollection> GetCollections(IReadOnlyList<ParkType> parkTypes);

    IEnumerable<IProductCollection> GetCollectionsUnfiltered();

    bool IsCollectionRedeemed(string id);

    bool IsCollectionAvailable(string id);

    /// <summary>Nothing happens if it is open or redeemed already.</summary>
    void MakeCollectionAvailable(string id);

    /// <summary>It is open and full, and its reward waits.</summary>
    bool MayRedeem(IProductCollection collection);

    /// <summary>For the command that has paid its reward.</summary>
    void MarkRedeemed(string id);
}
