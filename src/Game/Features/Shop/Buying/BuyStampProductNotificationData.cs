namespace Halvorn.Fennic.Features.Shop.Buying;

/// <summary>A product of which the player is to choose how many he takes for his stamps.</summary>
public sealed class BuyStampProductNotificationData(IShopItem item) : BuyItemNotificationData(item);
