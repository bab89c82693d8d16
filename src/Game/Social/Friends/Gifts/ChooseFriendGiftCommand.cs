/*
 * Puts the chosen product into the warehouse at once, then tells the server which selection was
 * answered, with what product, and under which id the warehouse keeps it. That id exists only
 * after ExecuteCommand has added the product, so AddTransferData must run after it.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Commands;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Rendering.Effects;

namespace Halvorn.Fennic.Social.Friends.Gifts;

/// <summary>The player takes one of the presents that he may choose from.</summary>
public sealed class ChooseFriendGiftCommand(VOFriendGiftSelection selection, string chosenProduct) : AbstractCommand
{
    private IUserProduct? userProduct;

    public override string CommandName => "chooseFriendGift";

    protected override void ExecuteCommand()
    {
        var products = ServiceLocator.GetService<IProductManager>();
        userProduct = products.GetWarehouse().AddProduct(chosenProduct, 1, increaseXpCount: true);
        EffectsHelper.PlayDropProduct(Bus, products.GetTemplate(chosenProduct), playDrop: true);
    }

    protected override void AddTransferData(Dictionary<string, object?> data)
    {
        data.Add("id", selection.Id);
        data.Add("chosen_product", chosenProduct);
        data.Add("user_product_id", userProduct!.Id);
    }
}
