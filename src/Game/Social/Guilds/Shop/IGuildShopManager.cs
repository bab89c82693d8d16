namespace Halvorn.Fennic.Social.Guilds.Shop;

/// <summary>Sells what only guilds can buy.</summary>
public interface IGuildShopManager : IGuildSubManager
{
    IEnumerable<IGuildShopItem> GetGuildShopItems();
}
