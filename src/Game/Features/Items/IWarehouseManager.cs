using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Rendering.Models;

namespace Halvorn.Fennic.Features.Items;

/// <summary>Everything that the player owns and has not placed.</summary>
public interface IWarehouseManager
{
    int GetProductCount(string productId);

    /// <summary>The pieces that remember just this; the plain ones if it is nothing.</summary>
    int GetProductCount(string productId, IUserProductInfo? info);

    /// <summary>The first stack of a product.</summary>
    IUserProduct? GetProduct(string productId);

    IUserProduct? GetProductById(MongoId id);

    /// <summary>Takes plain pieces, which remember nothing.</summary>
    void RemoveProduct(string productId, int amount, bool used);

    /// <param name="id">The stack.</param>
    /// <param name="amount">How many pieces.</param>
    /// <param name="used">Whether they are placed or paid with; sold ones leave the experience to the others.</param>
    void RemoveProductById(MongoId id, int amount, bool used);

    /// <param name="productId">What it is.</param>
    /// <param name="amount">How many pieces.</param>
    /// <param name="increaseXpCount">Whether placing them brings experience; not for what comes back from a park.</param>
    /// <param name="info">What it remembers.</param>
    /// <returns>The stack that has taken them.</returns>
    IUserProduct AddProduct(string productId, int amount, bool increaseXpCount, IUserProductInfo? info = null);

    IReadOnlyList<IUserProduct> GetProducts();

    /// <summary>How many of a product the player has bought in all.</summary>
    int GetBuyCount(string productId);

    void ToggleNew(IUserProduct product, bool isNew);
}
