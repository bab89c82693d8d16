using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Progress.Unlocking;
using Halvorn.Fennic.Rules.Unlocking;
using Halvorn.Fennic.Ui.Sprites;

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

        var terrain = Plan is null ? null : ProductTerrain.Of(Plan);
        var matters = ServiceLocator.GetService<IUnlockManager>().IsFeatureUnlocked(UnlockableFeature.WaterDeco);
        TerrainImage?.ShowIcon(matters ? terrain?.Icon : null);
        if (ToolTip is not null) (ToolTip.TitleLocaKey, ToolTip.TextLocaKey) = (terrain?.TitleKey ?? "", terrain?.TextKey ?? "");
        return true;
    }

    protected override ConstructionCategory GetConstructionCategory() => ConstructionCategory.Building;
}
