/*
 * Reads the dust data of products from their JSON and opens the popup that comes before milling.
 * MillCraftable closes the current popup and publishes the one that Ask chooses; the products
 * change only when its button runs a MillCraftableCommand.
 */
using Halvorn.Core.Messages;
using Halvorn.Fennic.App.Json;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Popups;
using Newtonsoft.Json.Linq;

namespace Halvorn.Fennic.Features.Crafting.Milling;

/// <inheritdoc cref="ICraftingManager"/>
public sealed class CraftingManager : ICraftingManager, IProductTemplateExtender
{
    private readonly IMessageBus bus;

    public CraftingManager(IMessageBus messageBus, IProductManager products)
    {
        bus = messageBus;
        products.RegisterProductInfoHandler(this);
    }

    /// <summary>
    /// A missing entry, or one that isn't a JSON object, gives null, so the product gets no dust
    /// data.
    /// </summary>
    public IProductTemplateExtension? GetExtensionData(IProductTemplate template, JToken raw) =>
        (raw["crafting_info"] as JObject)?.Read<CraftableInfo>();

    public void MillCraftable(CraftableInfo craftable, int amount)
    {
        bus.Publish(new CloseCurrentPopupMessage(this));
        bus.Publish(Ask(craftable, amount));
    }

    /// <summary>
    /// Picks one of three popups: a plain text if the product can't be milled, yes or no for a
    /// single piece, and otherwise one with an amount to choose.
    /// </summary>
    private ShowPopupMessage Ask(CraftableInfo craftable, int amount)
    {
        var icon = craftable.ProductTemplate.Skin;
        if (!craftable.IsCraftable)
        {
            return new ShowTextMessage(
                this, Loca.Get("popup_mill_not_craftable_content"), Loca.Get("popup_mill_not_craftable_title"), icon);
        }

        if (amount == 1)
        {
            return new ShowTextMessageYesNo(
                this, Loca.Get("popup_mill_craftable_content"), Loca.Get("popup_mill_craftable_title"), icon,
                _ => new MillCraftableCommand(craftable, 1).Execute(), [new VOPrice(craftable.DustFor(1), Currency.Dust)]);
        }

        // The amount is read from the popup when the button is pressed, so the command gets the
        // player's choice and not the maximum passed in.
        var mill = new NotificationButton(
            Loca.Get("alert_button_ok"),
            popup => new MillCraftableCommand(craftable, ((MillCraftableNotification)popup).SelectedAmount).Execute());
        return new(this, typeof(MillCraftableNotification), [mill], new MillCraftableNotificationData(craftable, amount));
    }
}
