/*
 * Shows one row of the donation popup in one of two forms: the shop, if the product has no id, or
 * a stack of the warehouse. SetData chooses the form and sets the limits of its pager. When a
 * pager changes, OnPagerUpdated sends the new amount through Object.Call to the popup, which keeps
 * the choice; the row itself stores just the product.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Amounts;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Social.Guilds.Contests;

/// <summary>Asks how many of one stack go to a contest, or how many are to be bought for it.</summary>
public sealed class GuildContestDonationViewModel : ViewModelBehavior
{
    private IUserProduct? product;

    public SceneObject ShopState = null!, Base = null!, EmptyText = null!;
    public ProductImage ShopProductImage = null!, ProductImage = null!;
    public AmountPager ShopPager = null!, Pager = null!;
    public PriceDisplayConfig PriceDisplay = null!;
    public AnimalUserProductView AnimalView = null!;
    public Text Name = null!, MaxAmount = null!;

    /// <summary>
    /// Also true without a product, so SetData and OnPagerUpdated deal with null before they ask.
    /// </summary>
    private bool IsShopButton => product?.Id.Value is null;
    private IBasePrice? ShopPrice => product?.ProductTemplate.GetExtensionData<IShopItem>()?.Price;

    /// <param name="shown">One without an id isn't in the warehouse: it can be bought.</param>
    /// <param name="amount">How many are chosen.</param>
    public void SetData(IUserProduct? shown, int amount)
    {
        product = shown;
        Object.ActiveSelf = shown is not null;
        if (shown is null) return;
        (ShopState.ActiveSelf, Base.ActiveSelf) = (IsShopButton, !IsShopButton);
        Name.Content = shown.ProductTemplate.Translation;
        if (IsShopButton)
        {
            ShopProductImage.Product = shown.ProductTemplate;
            // Without a price the limit is 0, and nothing can be bought.
            var affordable = ShopPrice is { } price ? Services.GetService<IBalanceProvider>().GetMaxPossibleBuyAmount(price) : 0;
            // The limit is capped before the cast, which could otherwise overflow: 3,000,000,000
            // becomes 2,147,483,647.
            ShopPager.Init(0, (int)Math.Min(affordable, int.MaxValue), amount);
            return;
        }
        ProductImage.Product = shown.ProductTemplate;
        AnimalView.Product = shown;
        MaxAmount.Content = $"{shown.Count}x";
        // An empty stack shows a text in place of the animal and the pager. This is how the
        // popup's dummy row appears when the warehouse has no fitting animal.
        var some = shown.Count > 0;
        (AnimalView.Object.ActiveSelf, Pager.Object.ActiveSelf, EmptyText.ActiveSelf) = (some, some, !some);
        Pager.Init(0, shown.Count, amount);
    }

    [Operation]
    public void OnPagerUpdated()
    {
        if (product is null) return;
        if (!IsShopButton)
        {
            // The operation is named by a string, so renaming it in
            // GuildContestDonationNotification means changing it here too; the same goes for the
            // shop's below. The id goes along because many stacks share that operation, while
            // there is one shop row.
            Object.Call("AmountPagerValueChanged", new KeyValuePair<MongoId, int>(product.Id, Pager.CurrentAmount));
            return;
        }
        PriceDisplay.Price = ShopPrice is { } price ? new PriceAmount(price, ShopPager.CurrentAmount) : null;
        Object.Call("ShopPagerValueChanged", ShopPager.CurrentAmount);
    }
}
