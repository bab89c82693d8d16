using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Guidance.ToolTips;

namespace Halvorn.Fennic.Features.Items;

/// <summary>A tooltip about a product.</summary>
public class ProductToolTipConfig(IProductTemplate product, BaseToolTipTrigger? trigger, IUserProduct? userProduct = null) : IToolTipConfig
{
    public IProductTemplate Product => product;
    public BaseToolTipTrigger? Trigger => trigger;

    /// <summary>The very piece that the player owns.</summary>
    public IUserProduct? UserProduct => userProduct;

    /// <summary>The icon to show in place of the product's own.</summary>
    public string? SkinOverride { get; init; }

    public int NeededUpgrade { get; init; }

    /// <inheritdoc cref="ProductCardView.CountsPatients"/>
    public bool CountsPatients { get; init; }

    public IUserProductInfo? UserProductInfo { get; init; }
    public virtual string PrefabName => "ProductToolTip";
}
