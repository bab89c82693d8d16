/*
 * ShopManager publishes it once a payment has succeeded, with the item and the number bought.
 */
using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Shop;

/// <summary>The player has bought something.</summary>
public sealed class ShopItemBoughtMessage(object sender, IShopItem item, int amount) : MessageBase(sender)
{
    public IShopItem Item => item;
    public int Amount => amount;
}
