/*
 * Divides one warehouse stack between selling and setting free, with two pagers that share its
 * count. ProcessData starts both at zero, RefreshTotalPrices derives the price, the experience and
 * the limits from the chosen amounts, and Sell closes the popup and asks about each amount above
 * zero.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Ui.Kit.Amounts;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Animals.Popups;

/// <summary>Lets the player choose how many animals of a stack he sells and how many he sets free.</summary>
public class SellAnimalNotification : BasePartingNotification<SellAnimalNotificationData>
{
    public AmountPager AmountPagerSell = null!, AmountPagerFree = null!;
    public Button SellButton = null!;

    /// <summary>They lie in the warehouse already.</summary>
    protected override string HintKey => "sell_from_warehouse_hint";

    /// <summary>
    /// Has to run after each change of a pager, because each limit is what the other pager leaves.
    /// Of 5 animals with 2 to sell and 1 to free, the limits become 4 and 3.
    /// </summary>
    [Operation]
    public void RefreshTotalPrices()
    {
        var (stack, sold, freed) = (Data.Product, AmountPagerSell.CurrentAmount, AmountPagerFree.CurrentAmount);
        var price = Services.GetService<IShopManager>().GetSellPrice(stack.ProductTemplate.GetExtensionData<IShopItem>()!, stack.Id);
        TotalSellPrice.Price = new PriceAmount(price, sold);
        FreeXpText.Content = StringUtils.FormatNumber(FreeXp(stack.ProductTemplate, stack.Info) * freed);
        (AmountPagerSell.MaxAmount, AmountPagerFree.MaxAmount) = (stack.Count - freed, stack.Count - sold);
        SellButton.Interactable = sold + freed > 0;
    }

    [Operation]
    public void Sell()
    {
        if (!IsOpen) return;
        var (sold, freed) = (AmountPagerSell.CurrentAmount, AmountPagerFree.CurrentAmount);
        Close();
        // With both amounts above zero two questions go out, the sale first, and each has its own
        // answer.
        if (sold > 0) Bus.Show(PartingQuestions.Sell(this, Data.Product, sold, TotalSellPrice.Price!));
        if (freed > 0) Bus.Show(PartingQuestions.Free(this, Data.Product, freed));
    }

    protected override void ProcessData(SellAnimalNotificationData data)
    {
        CardView.SetData(data.Product.ProductTemplate, data.Product);
        // Each may reach the whole stack at first, since the other stands at zero.
        AmountPagerSell.Init(0, data.Product.Count, 0);
        AmountPagerFree.Init(0, data.Product.Count, 0);
    }
}
