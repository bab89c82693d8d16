/*
 * Shows what one animal of the park brings when sold or set free, and starts either. Both
 * operations go through Remove, which closes the popup, moves the animal to the warehouse and only
 * then asks for confirmation, about the stack that the move returned.
 */
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Rules.Economy;

namespace Halvorn.Fennic.Features.Animals.Popups;

/// <summary>Lets the player sell an animal of the park or set it free. After a no to that, it stays in the warehouse.</summary>
public class SellAnimalFromContextMenuNotification : BasePartingNotification<SellAnimalFromContextMenuNotificationData>
{
    public enum RemoveType { Sell = 0, Free = 1 }

    [Operation]
    public void Sell() => Remove(RemoveType.Sell);

    [Operation]
    public void Free() => Remove(RemoveType.Free);

    public void RefreshTotalPrices()
    {
        var (info, coins) = (Data.Animal.GetUserProductInfo(), Data.Product.GetExtensionData<IShopItem>()!.SellPrice);
        // Without product info the shop item's own sell price stands, and FreeXp counts with level
        // 1.
        TotalSellPrice.Price = new VOPrice(info?.GetModifiedSellPrice(coins) ?? coins, Currency.Default);
        FreeXpText.Content = StringUtils.FormatNumber(FreeXp(Data.Product, info));
    }

    protected override void ProcessData(SellAnimalFromContextMenuNotificationData data)
    {
        CardView.SetData(data.Product, animalData: data.Animal, userProductInfo: data.Animal.GetUserProductInfo());
        RefreshTotalPrices();
    }

    private void Remove(RemoveType way)
    {
        // A second click after closing ends here, so the animal is not moved twice.
        if (!IsOpen) return;
        Close();
        // The questions need a stack of the warehouse. If the move gives none, nothing is asked.
        if (Data.Animal.MoveToWarehouse() is not { } stack) return;
        Bus.Publish(way == RemoveType.Sell
            ? PartingQuestions.Sell(this, stack, 1, TotalSellPrice.Price!) : PartingQuestions.Free(this, stack, 1));
    }
}
