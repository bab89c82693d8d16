/*
 * Fills one card in the trader's window and passes a click on its button to the window above it,
 * which does the buying. Show has to come first, as it sets the item that the click hands on.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Park.Kinds;
using Halvorn.Fennic.Ui.Kit;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Economy.PersonalizedOffers;

/// <summary>A thing that the trader sells.</summary>
public sealed class PersonalizedOfferItemView : ViewModelBehavior
{
    private VOPersonalizedOfferItem item = null!;

    public Text Name = null!;
    public ProductImage ProductImage = null!;
    public Image ParkImage = null!;
    public PriceDisplayConfig Price = null!;

    public void Show(VOPersonalizedOfferItem shown)
    {
        item = shown;
        var product = ServiceLocator.GetService<IProductManager>().GetTemplate(item.ProductId);
        (Name.Content, ProductImage.Product, Price.Price) = (product.Translation, product, item.CurrentPrice);
        // The pattern matches just one park type. A product for several parks, or for none, gets
        // no park icon.
        ParkImage.ShowIcon(product.ParkTypes is [var park] ? $"{park.GetParkIcon()}_small" : null);
    }

    [Operation]
    public void OnBuyClicked() => Object.FindAbove<PersonalizedOffersWindow>()!.Buy(item);
}
