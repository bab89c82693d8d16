using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Input.Construction;

namespace Halvorn.Fennic.Features.Items.Cards;

/// <summary>Says on what a building with a feature of its own can stand, once the player may build on water.</summary>
public class FeatureBuildingProductView : BaseProductView
{
    public Image? TerrainImage;
    public TextToolTipTrigger? ToolTip;

    public override bool Refresh()
    {
        base.Refresh();
        if (Product?.GetExtensionData<IShopItem>()?.Categories.Contains(ShopCategory.Feature) != true) return Object.ActiveSelf = false;

        if (Plan is not null) ProductTerrain.Show(Plan, TerrainImage, ToolTip);
        return true;
    }

    protected override ConstructionCategory GetConstructionCategory() => ConstructionCategory.Building;
}
