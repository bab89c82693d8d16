/*
 * Sells the player a higher buy limit for a product. Offer checks whether the limit can grow and
 * asks him; if he agrees, the payment manager executes the request, which raises the stack's
 * ExtendedBuyCount. RevertExecution lowers it again, and both ways announce the change through
 * Extend.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Constants;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Rules.Shop;

namespace Halvorn.Fennic.Features.Shop.Products;

/// <summary>Pays diamonds for the right to buy more of a decoration than its limit allows.</summary>
public sealed class ExtendBuyLimitCommand(IUserProduct product) : BasePaymentRequest(() => CalcPrice(product))
{
    public override string CommandName => "extendBuyLimit";

    /// <summary>
    /// Zero for a product without shop data, so that Extend then leaves the count as it is.
    /// </summary>
    private int Gain => product.ProductTemplate.GetExtensionData<ProductShopInfo>()?.ExtensionGain ?? 0;

    /// <summary>Asks the player whether he wants to, if the item's limit can be extended.</summary>
    /// <returns>False if it can't.</returns>
    public static bool Offer(IShopItem item)
    {
        // The extension is stored on the warehouse stack, so an item without a stack can't be
        // extended, even if its gain is above 0.
        if (item is not ProductShopInfo { ExtensionGain: > 0 and var gain, Stack: { } stack }) return false;

        var request = new ExtendBuyLimitCommand(stack);
        // The request runs only from the popup's callback. The true returned below therefore means
        // that the player was asked, not that he has paid.
        request.ShowConfirmationPopup(
            Loca.Get("popup_extend_buy_limit_title"), Loca.Get("popup_extend_buy_limit_content", "amount", $"{gain}"),
            _ => ServiceLocator.GetService<IPaymentManager>().ExecuteRequest(request), item.GetIconName);
        return true;
    }

    protected override void ExecuteCommand()
    {
        base.ExecuteCommand();
        Extend(Gain);
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        base.AddTransferData(data);
        data.Add("product_id", product.ProductId);
    }

    protected override bool RevertExecution()
    {
        Extend(-Gain);
        return true;
    }

    /// <summary>
    /// It is static and takes the product because the function handed to the base constructor can't
    /// use the instance. The price depends on what the stack has bought and extended so far.
    /// </summary>
    private static VOPrice CalcPrice(IUserProduct product) =>
        new(LimitExtension.Diamonds(ProductShopInfo.AllowanceOf(product), Const.Number), Currency.Premium);

    /// <summary>
    /// A negative amount takes an extension back. The message goes out either way, so that
    /// listeners learn of both.
    /// </summary>
    private void Extend(int amount)
    {
        product.ExtendedBuyCount += amount;
        Bus.Publish(new ProductsChangedMessage(this));
    }
}
