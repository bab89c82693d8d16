using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Features.Items;

namespace Halvorn.Fennic.Features.Warehouse;

/// <summary>Everything that the player owns and has not placed. The commands that change it tell the server.</summary>
public interface IWarehouseManager
{
    /// <summary>Of all its stacks, whichever park they belong to.</summary>
    int GetProductCount(string productId);

    /// <summary>How many of a product the player has bought in all.</summary>
    int GetBuyCount(string productId);

    /// <summary>The stacks that belong to the park on the screen.</summary>
    IEnumerable<IUserProduct> GetProducts();

    IReadOnlyList<IUserProduct> GetProductsUnfiltered();

    /// <summary>The first stack that remembers just this; the plain one if it is nothing.</summary>
    IUserProduct? GetProduct(string productId, IUserProductInfo? info = null, bool ignoreInfoMatch = false);

    /// <summary>The pieces that remember just this; the plain ones if it is nothing.</summary>
    int GetProductCount(string productId, IUserProductInfo? info, bool ignoreInfoMatch = false);

    IUserProduct? GetProductById(MongoId id);

    /// <summary>Takes plain pieces, which remember nothing. The caller has seen that they are there.</summary>
    void RemoveProduct(string productId, int amount, bool used);

    /// <param name="id">The stack.</param>
    /// <param name="amount">How many pieces. The caller has seen that they are there.</param>
    /// <param name="used">Whether they are placed or paid with; sold ones leave the experience to the others.</param>
    void RemoveProductById(MongoId id, int amount, bool used);

    /// <param name="productId">What it is.</param>
    /// <param name="amount">How many pieces.</param>
    /// <param name="increaseXpCount">Whether placing them brings experience; not for what comes back from a park.</param>
    /// <param name="info">What it remembers.</param>
    /// <param name="userProductId">The stack that is to take them, if the server has named one.</param>
    /// <returns>The stack that has taken them.</returns>
    IUserProduct AddProduct(
        string productId, int amount, bool increaseXpCount, IUserProductInfo? info = null, MongoId? userProductId = null);

    /// <summary>The mark is kept on this device.</summary>
    void ToggleNew(IUserProduct product, bool isNew);

    /// <summary>Opens a product in the shop.</summary>
    /// <returns>Its plain stack, which remembers that.</returns>
    IUserProduct UnlockProduct(string productId);

    /// <summary>Lets the player buy more of a product.</summary>
    /// <returns>Its plain stack, which remembers that.</returns>
    IUserProduct IncreaseBuyLimit(string productId, int increase);

    bool IsProductManuallyUnlocked(string productId);
}
