/*
 * Fills one card from a product and passes on what was bought. ShopView keeps its slots and calls
 * Show again at every refresh, so Show has to set each part anew, or something of the product
 * before would stay.
 */
using System.Globalization;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Scene;

namespace Halvorn.Gallery.Shop;

/// <summary>One card of the sample shop.</summary>
public sealed class ShopSlot : Component
{
    private Product product = null!;

    public Text Before = null!;
    public PriceButton Price = null!;
    public LevelLock Lock = null!;
    public Button SoldOut = null!;

    private ProductCard Card => Object.Find<ProductCard>()!;

    internal void Show(Product product, int money)
    {
        this.product = product;
        // A new product shows that mark even when it is reduced. Otherwise 45 before and 30 now
        // give 100 * 15 / 45 = 33 %, the fraction dropped; the test for Before above 0 also keeps
        // zero out of the division.
        var words = World.System<Wording>();
        (Card.Title, Card.Picture, Card.Effect) = (words[product.Name], Sample.Picture(product.Name), product.Effect);
        (Card.Locked, Card.Closed) = (product.Locked, product.SoldOut);
        (Card.Mark, Card.MarkStyle) = product switch
        {
            { New: true } => (words["shop_new"], Theme.Tones.Blue),
            { Before: > 0 } => ($"−{100 * (product.Before - product.Price) / product.Before} %", Theme.Tones.Red),
            _ => (null, Theme.Tones.Red),
        };

        (Price.Icon, Price.Affordable) = (product.Currency, product.Price <= money);
        Price.Amount = product.Price.ToString("N0", CultureInfo.InvariantCulture);
        (Before.Content, Lock.Label) = ($"<s>{product.Before}</s>", words["shop_level"]);
        Before.Object.ActiveSelf = product.Before > 0;
        Price.Object.Parent!.ActiveSelf = product is { Locked: false, SoldOut: false };
        Lock.Object.ActiveSelf = product.Locked;
        SoldOut.Object.ActiveSelf = product.SoldOut;
    }

    [Operation]
    public void OnBuyClicked()
    {
        // Affordable dates from the last Show, so a changed balance needs a refresh first.
        if (!Price.Affordable) Price.Refuse();
        else Object.Call("OnBought", product.Price);
    }
}
