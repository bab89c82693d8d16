using System.Numerics;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Guidance.ToolTips;

namespace Halvorn.Fennic.Features.Shop.ToolTips;

/// <summary>Tells about the product of an entry in a list of rewards or requirements.</summary>
public sealed class ProductEntryToolTipTrigger : BaseToolTipTrigger
{
    public ProductEntryViewModel ProductEntryVM { get => field ??= Object.FindAbove<ProductEntryViewModel>()!; set; }

    protected override bool MayTrigger => ProductEntryVM.ProductEntry is not null;

    protected override void CreateToolTip(Vector2 position) =>
        ToolTipManager.Instance?.ShowToolTip(new ProductToolTipConfig(ProductEntryVM.ProductEntry!.ProductTemplate, this), position);
}
