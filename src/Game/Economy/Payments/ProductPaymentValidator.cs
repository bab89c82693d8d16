/*
 * Checks, takes and gives back prices that consist of products in the player's warehouse. The
 * checks count pieces through Held; Pay and Refund move price.Amount times amount pieces of the
 * same product. Pay doesn't look at the stock itself, so HasSufficientBalance has to come before
 * it.
 */
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Warehouse;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Economy.Payments;

/// <summary>Pays from the warehouse.</summary>
internal sealed class ProductPaymentValidator(IProductManager products) : IPriceValidator
{
    private IWarehouseManager Warehouse => products.GetWarehouse();

    /// <summary>
    /// A price of 5 taken 3 times needs 15 pieces: 15 in stock are enough, 14 give MissingProducts.
    /// </summary>
    public PaymentFailure HasSufficientBalance(IBasePrice price, long amount) =>
        Held(price) >= price.Amount * amount ? PaymentFailure.None : PaymentFailure.MissingProducts;

    /// <summary>
    /// Rounds down: 17 pieces at a price of 5 allow 3. The test for 0 keeps the division from
    /// failing.
    /// </summary>
    public long GetMaxPossibleBuyAmount(IBasePrice price) => price.Amount == 0 ? 0 : Held(price) / price.Amount;

    public void Pay(IBasePrice price, long amount) => Warehouse.RemoveProduct(ProductOf(price), (int)(price.Amount * amount), used: true);

    public void Refund(IBasePrice price, long amount) =>
        Warehouse.AddProduct(ProductOf(price), (int)(price.Amount * amount), increaseXpCount: false);

    public ShowPopupMessage ShowInsufficientAlert(IBasePrice price, long amount, PaymentFailure failure)
    {
        var alert = new ShowTextMessage(
            this, Loca.Get("purchase_error_missing_products_text"), Loca.Get("purchase_error_missing_products_title"),
            products.FindTemplate(ProductOf(price))?.Skin ?? "");
        ((StandardNotificationData)alert.Data).Prices = [new PriceAmount(price, amount)];
        return alert;
    }

    /// <summary>Only plain pieces are paid with: nobody means to give away an animal that he has raised.</summary>
    private int Held(IBasePrice price) => Warehouse.GetProductCount(ProductOf(price), info: null);

    /// <summary>
    /// Throws for a price of another kind, so only product prices may be handed to this validator.
    /// </summary>
    private static string ProductOf(IBasePrice price) => ((VOProductPrice)price).ProductId;
}
