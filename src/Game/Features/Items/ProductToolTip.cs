/*
 * Fills a product card from the tooltip's config and, if a skin is named, lays that skin's picture
 * and name over it.
 */
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Items;

/// <summary>Shows the card of a product.</summary>
public sealed class ProductToolTip : BaseToolTipView<ProductToolTipConfig>
{
    public ProductCardView CardView = null!;

    protected override void SetData(ProductToolTipConfig data)
    {
        CardView.CountsPatients = data.CountsPatients;
        CardView.SetData(data.Product, data.UserProduct, overrideUpgrade: data.NeededUpgrade, userProductInfo: data.UserProductInfo);
        if (string.IsNullOrEmpty(data.SkinOverride)) return;
        // This comes after the card is filled, so that the skin has the last word.
        CardView.ProductImage.Image.ShowIcon(data.SkinOverride);
        CardView.Name.Content = Loca.Get($"{data.SkinOverride}_name");
    }
}
