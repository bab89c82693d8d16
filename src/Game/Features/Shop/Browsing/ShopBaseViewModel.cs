using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Shop.Browsing;

/// <summary>The base of the views of a shop item. It fills in those of its members that the file has.</summary>
public abstract class ShopBaseViewModel : ViewModelBehavior
{
    public Text? Name, Description;
    public Image? Icon;

    /// <summary>Its views are <see cref="PriceDisplayConfig"/>s.</summary>
    public ListConfig? PriceListConfig;

    public IShopItem? Item
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    public virtual void Refresh()
    {
        Name?.Content = Item?.Translation ?? "";
        Description?.Content = Item?.DescriptionTranslation ?? "";
        Icon?.ShowIcon(Item?.GetIconName);
        PriceListConfig?.Show(
            GetPrices().SelectMany(static price => new PriceAmount(price, 1).Parts),
            static (PriceDisplayConfig view, IBasePrice price) => view.Price = price);
    }

    protected abstract IEnumerable<IBasePrice> GetPrices();
}
