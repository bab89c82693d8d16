using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Items;

/// <summary>Shows a product's picture, name and description.</summary>
public sealed class ProductToolTip : BaseToolTipView<ProductToolTipConfig>, IBasicToolTipInfoProvider
{
    public ProductImage Picture = null!;
    public BasicToolTipInfo Info = null!;

    public string Title => Data.Product.Translation;
    public string Description => Data.Product.DescriptionTranslation;
    public string? ErrorMessage => null;
    public IBasePrice? Price => null;

    protected override void SetData(ProductToolTipConfig data)
    {
        Picture.Product = data.Product;
        if (!string.IsNullOrEmpty(data.SkinOverride)) Picture.Image.ShowIcon(data.SkinOverride);
        Info.Data = this;
    }
}
