using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Features.Items.Locks;
using Halvorn.Fennic.Features.Warehouse;

namespace Halvorn.Fennic.Features.Items;

/// <summary>Knows all products, and those that the player owns.</summary>
public interface IProductManager
{
    /// <summary>None before the player's record has come, and another one each time it comes again.</summary>
    IWarehouseManager GetWarehouse();

    /// <summary>It is asked about each product that there is, and about each one that comes.</summary>
    void RegisterProductInfoHandler(IProductTemplateExtender handler);

    /// <exception cref="KeyNotFoundException">There is no such product.</exception>
    IProductTemplate GetTemplate(string id);

    /// <summary>None if there is no such product.</summary>
    IProductTemplate? FindTemplate(string id);

    IReadOnlyList<IProductTemplate> GetTemplates();

    /// <summary>An empty stack, which isn't in the warehouse yet.</summary>
    IUserProduct CreateUserProduct(string productId, IUserProductInfo? info = null, MongoId? userProductId = null);

    /// <summary>Where the player can get a product that he is missing.</summary>
    ProductLockReason GetLockReason(IProductTemplate? product);

    /// <summary>Tells him so in a popup.</summary>
    void ShowLockReason(ProductLockReason reason, IProductTemplate product);

    /// <summary>Whether it is to be had in a package, or from one of the sources that have made themselves known.</summary>
    bool IsOffered(ProductLockReason source, IProductTemplate product);

    /// <summary>Takes the player to where it is to be had, without a popup in between.</summary>
    void OpenSource(ProductLockReason source, IProductTemplate product);

    /// <summary>For special offers, premium stamps, card packs, tasks, collections, contests and breeding events; one for each.</summary>
    void RegisterProductSource(ProductLockReason reason, IProductSource source);
}
