using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Items;

/// <summary>The picture of a product, with a turning sign while it is being taken.</summary>
public class ProductImage : Component
{
    /// <summary>That of its own object, unless the file names one below it.</summary>
    public Image Image { get => field ??= Object.Find<Image>()!; set; }

    /// <summary>Shown while there is no product. Without it, the image is hidden then.</summary>
    public Sprite? PlaceholderIcon { get; set; }

    /// <summary>It is silent while there is no product.</summary>
    public BaseToolTipTrigger? Tooltip { get => field ??= Object.Find<BaseToolTipTrigger>(); set; }

    public IProductTemplate? Product
    {
        get;
        set
        {
            field = value;
            Refresh();
        }
    }

    public void Refresh()
    {
        Tooltip?.Enabled = Product is not null;
        if (Product is null) Image.ShowIcon(null, PlaceholderIcon);
        else Image.ShowIcon(ProductUtils.GetProductImageName(Product), GetProductImageSprite(Product));
    }

    /// <returns>None if it isn't there yet.</returns>
    protected virtual Sprite? GetProductImageSprite(IProductTemplate product) => ProductUtils.GetProductImageSprite(product);
}
