using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Shop;

namespace Halvorn.Fennic.Social.Guilds.Shop;

/// <summary>Buys something out of the guild's shop.</summary>
public sealed class BuyGuildShopItemCommand(VOGuildShopItem item, int amount, IPrice? price = null) : BuyActionsCommand(item, amount, price);
