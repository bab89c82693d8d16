using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Economy.Prices;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Items;

/// <summary>Shows a product's picture, name and description.</summary>
public sealed class ProductToolTip : BaseToolTipView<ProductToolTipConfig>, IBasicToolTipInfoProvider
{
    public ProductImage Picture = null!;
    public BasicToolTipInfo Info = null!;

    public string Title => Loca.Get($"product_{Data.Product.Id}_name");
    public string Description => $"product_{Data.Product.Id}_description" is var key && Loca.Exists(key) ? Loca.Get(key) : "";
    public string? ErrorMessage => null;
    public IBasePrice? Price => null;

    protected override void SetData(ProductToolTipConfig data)
    {
        Picture.Product = data.Product;
        if (!string.IsNullOrEmpty(data.SkinOverride)) Picture.Image.ShowIcon(data.SkinOverride);
        Info.Data = this;
    }
}
