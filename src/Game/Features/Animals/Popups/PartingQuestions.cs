/*
 * Builds the yes/no messages that come before animals of a warehouse stack are sold or set free.
 * Nothing is sent or changed here: the caller puts the returned message on the bus, and the sale
 * or the release runs in the handler for a yes.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Fennic.Features.Animals.Popups;

/// <summary>The last questions before animals of the warehouse are gone for good.</summary>
internal static class PartingQuestions
{
    /// <summary>
    /// The price is only shown with the question. The sale gets the item, the amount and the
    /// stack's id, so the caller must pass a price that fits the whole amount.
    /// </summary>
    public static ShowPopupMessage Sell(object sender, IUserProduct stack, int amount, IBasePrice price)
    {
        var item = stack.ProductTemplate.GetExtensionData<IShopItem>()!;
        return new ShowTextMessageYesNo(
            sender, Loca.Get("sell_item_confirmation_text", "amount", $"{amount}", "name", stack.ProductTemplate.Translation),
            Loca.Get("sell_item_confirmation_title"), "icon_shop_orange",
            _ => ServiceLocator.GetService<IShopManager>().SellItem(item, amount, stack.Id), [price]);
    }

    public static ShowPopupMessage Free(object sender, IUserProduct stack, int amount)
    {
        var product = stack.ProductTemplate;
        // The product must be both a shop item and a construction plan, as the command takes the
        // two together.
        var (item, plan) = (product.GetExtensionData<IShopItem>()!, product.GetExtensionData<IConstructionPlan>()!);
        return new ShowTextMessageYesNo(
            sender, Loca.Get("free_animal_confirmation_text", "item", $"{amount}x {product.Translation}"),
            Loca.Get("free_animal_confirmation_title"), product.Skin, _ => new FreeAnimalCommand(item, plan, amount, stack).Execute());
    }
}
