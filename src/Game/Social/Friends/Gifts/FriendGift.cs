using Halvorn.Fennic.Features.Items;

namespace Halvorn.Fennic.Social.Friends.Gifts;

/// <summary>A present as a card shows it.</summary>
/// <param name="UserName">Who has sent it; empty if the player is to choose it himself.</param>
public sealed record FriendGift(string UserName, IProductTemplate Product)
{
    /// <summary>Products that have left the catalogue are left out.</summary>
    public static IEnumerable<FriendGift> Of(IEnumerable<string> products, IProductManager catalogue, string userName = "") =>
        products.Select(catalogue.FindTemplate).OfType<IProductTemplate>().Select(product => new FriendGift(userName, product));
}
