using System.Numerics;
using Halvorn.Engine.Layout;
using Halvorn.Fennic.Guidance.ToolTips;

namespace Halvorn.Fennic.Features.Items.Cards;

/// <summary>Shows the card of a product, and calls "OnProductTooltipShown" above it with the product.</summary>
public class ProductToolTipTrigger : BaseToolTipTrigger
{
    /// <summary>Whose product is meant while none is set; by default the one on its own object.</summary>
    public ProductImage? ProductImage { get => field ??= Object.Find<ProductImage>(); set; }

    public IProductTemplate? Product { get => field ?? ProductImage?.Product; set; }

    /// <summary>The stage that the card shows.</summary>
    public int NeededUpgrade { get; set; }

    /// <inheritdoc cref="ProductCardView.CountsPatients"/>
    public bool CountsPatients { get; set; }

    protected override bool MayTrigger => Product is not null;

    protected override void CreateToolTip(Vector2 position)
    {
        var product = Product!;
        Object.Call("OnProductTooltipShown", product);
        ToolTipManager.Instance?.ShowToolTip(
            new ProductToolTipConfig(product, this) { NeededUpgrade = NeededUpgrade, CountsPatients = CountsPatients }, position);
    }
}
