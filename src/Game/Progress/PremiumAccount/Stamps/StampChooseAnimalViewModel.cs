/*
 * Fills one row of the stamp shop with a tier's name, banner and products. SetData decides once
 * for the row whether the player's account covers the tier; Show then decides for each product
 * whether it can be paid for. Both have to hold before a card can be clicked. The popup calls
 * SetData again after each click or change of coins, so no state is kept here.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Economy;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Progress.PremiumAccount.Tiers;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Lists;

namespace Halvorn.Fennic.Progress.PremiumAccount.Stamps;

/// <summary>What there is for the stamp coins of one tier. It is grey for lower ones.</summary>
public sealed class StampChooseAnimalViewModel : ViewModelBehavior
{
    public ListConfig ProductList = null!;
    public Text PremiumAccountTierText = null!;
    public SceneObject GreyOverlay = null!;
    public Image Banner = null!;

    /// <summary>The rows are filled before they come to life.</summary>
    private static IPremiumAccountManager Premium => ServiceLocator.GetService<IPremiumAccountManager>();

    /// <param name="isCollectible">The player may choose.</param>
    /// <param name="chosen">It is marked.</param>
    public void SetData(IPremiumAccountStampTemplate template, bool isCollectible, IProductTemplate? chosen)
    {
        var (levels, products) = (Premium.GetLevelManager(), ServiceLocator.GetService<IProductManager>());
        var tier = levels.GetTierTemplateById(template.PremiumTierId);
        var isOpen = levels.Covers(template.PremiumTierId);
        // A tier id without a template leaves the name blank instead of failing.
        PremiumAccountTierText.Content = tier?.Name ?? "";
        GreyOverlay.ActiveSelf = !isOpen;
        Banner.ShowKey(levels.GetOrderForTemplate(tier));
        // Products that the product manager doesn't know come back as null and are dropped by
        // OfType, so a row may show fewer than its template lists. The mark goes by identity: the
        // chosen product must be the very object found here, not one with the same id.
        ProductList.Show(
            template.Products.Select(product => products.FindTemplate(product.ProductId)).OfType<IProductTemplate>(),
            (ProductViewModel view, IProductTemplate product) => Show(view, product, isOpen, isCollectible, product == chosen));
    }

    private void Show(ProductViewModel view, IProductTemplate product, bool isOpen, bool isCollectible, bool isChosen)
    {
        view.Template = product;
        // Asks by product id, not by this row's tier. A product listed in several tiers therefore
        // shows the price of the last one in each of them.
        var price = Premium.FindStampOffer($"{product.Id}")?.Price;
        // Measured against the price of a single piece; how many the coins allow is worked out
        // after accepting.
        var isAffordable = price is not null
            && ServiceLocator.GetService<IBalanceProvider>().HasSufficientBalance(price) == PaymentFailure.None;
        view.Price?.Price = price;
        // Grey tells what is out of reach by tier or coins. A player who may only look still sees
        // affordable products in colour, though he can't click them.
        view.ProductImage?.Image.Grey = !isOpen || !isAffordable;
        // Each product view must have a Card in it, as there is no fallback.
        var card = view.Object.Find<Card>()!;
        (card.Chosen, card.Interactable) = (isChosen, isOpen && isCollectible && isAffordable);
    }
}
