/*
 * Shows one item of the guild's shop in its place and passes a press on the buy button upward,
 * together with the item.
 */
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Social.Guilds.Shop;

/// <summary>A bundle of the guild's shop.</summary>
public sealed class GuildShopItemViewModel : ViewModelBehavior
{
    public Image Icon = null!;
    public Text Title = null!;
    public PriceDisplayConfig Price = null!;

    /// <summary>Without one, its place is empty.</summary>
    public IGuildShopItem? GuildShopItem
    {
        get;
        set
        {
            field = value;
            Object.ActiveSelf = value is not null;
            if (value is null) return;
            Icon.ShowIcon(value.GetIconName);
            (Title.Content, Price.Price) = (value.Translation, value.Price);
        }
    }

    /// <summary>
    /// The handler is found by its name as a string, so the compiler won't notice if it is renamed.
    /// </summary>
    [Operation]
    public void Buy() => Object.Call("BuyItemClicked", GuildShopItem);
}
