/*
 * Lets the player choose an amount to mill and shows the dust for it next to the current balance.
 * ProcessData fills the popup from its data, RefreshPrice recalculates the gain for the chosen
 * amount, and the button made by CraftingManager reads SelectedAmount.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Modifiers;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Kit.Amounts;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Crafting.Milling;

/// <summary>Asks how many the player wants to mill, and shows the dust that they give.</summary>
public sealed class MillCraftableNotification : AbstractNotification<MillCraftableNotificationData>
{
    public ProductImage Picture = null!;
    public AmountPager AmountPager = null!;
    public PriceDisplayConfig Price = null!;
    public Text DustCount = null!;
    public Badge BonusText = null!;

    public CraftableInfo Craftable => Data.Craftable;
    public int SelectedAmount => AmountPager.CurrentAmount;

    [Operation]
    public void RefreshPrice() => Price.Price = new VOPrice(Craftable.DustFor(SelectedAmount), Currency.Dust);

    protected override void ProcessData(MillCraftableNotificationData data)
    {
        Picture.Product = Craftable.ProductTemplate;
        // The price shown is what the player receives, so it must not be checked against the
        // balance.
        Price.CheckForSufficentBalance = false;
        AmountPager.Init(1, data.MaxAmount, data.MaxAmount);
        DustCount.Content = StringUtils.FormatNumber(Services.GetService<IBalanceProvider>().GetBalance(Currency.Dust));

        // The percentage includes the normal 100, so 150 gives a bonus of 50. Without a sale the
        // subtraction yields null, the label falls back to 0 and the badge is hidden.
        var sale = ModifierProvider.Current.BoosterSale;
        (BonusText.Object.ActiveSelf, BonusText.Label) = (sale is not null, $"+{StringUtils.FormatPercent(sale?.DustPercent - 100 ?? 0)}");
    }
}
