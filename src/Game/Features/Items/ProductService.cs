/*
 * Offers one call of the server's, as a property that holds the call and a method that sends it;
 * the two differ only in the case of their first letter.
 */
using Halvorn.Core.WebServices;
using Halvorn.Fennic.App.Calls;

namespace Halvorn.Fennic.Features.Items;

/// <summary>The server's service "products".</summary>
public sealed class ProductService : BaseService
{
    public ProductService(IRemoteServices remoting) : base(remoting, "products") =>
        getProductCollectionProgress = new(this, "getProductCollectionProgress") { Unasked = true };

    /// <summary>What stands in each of the player's parks.</summary>
    public MvtJsonCall<Dictionary<string, List<ProductCollectionProgress>>> getProductCollectionProgress { get; }

    /// <summary>
    /// It returns nothing; the call object carries the type of the answer.
    /// </summary>
    public void GetProductCollectionProgress() => getProductCollectionProgress.Send();
}
