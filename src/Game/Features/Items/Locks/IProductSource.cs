namespace Halvorn.Fennic.Features.Items.Locks;

/// <summary>
/// A feature from which the player can get products, and which says so when he asks where a product is to be had. It makes itself known by
/// <see cref="IProductManager.RegisterProductSource"/>.
/// </summary>
public interface IProductSource
{
    bool Offers(IProductTemplate product);

    /// <summary>The card pack or the task that brings the product, in the player's language.</summary>
    string? NameFor(IProductTemplate product) => null;

    /// <summary>Shows the window in which it is to be had.</summary>
    void Open(IProductTemplate product) { }
}
