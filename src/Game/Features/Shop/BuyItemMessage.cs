using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Shop;

/// <summary>The open shop is to ask how many of an item the player wants.</summary>
public sealed class BuyItemMessage(object sender, IShopItem item) : MessageBase(sender)
{
    public IShopItem Item => item;
}
