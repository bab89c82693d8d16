/*
 * Fills the part of a shop card that tells how much a shop building or a bin can hold and on which
 * terrain it can stand. Refresh reads the product's shop categories to decide which of the two
 * caps to show, then takes the numbers from the building's template. When the base's Refresh fails
 * or the product is in neither category, the view hides itself and returns false.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Factories;

namespace Halvorn.Fennic.Features.Buildings;

/// <summary>Says how much a store's till or a bin holds, and on what it can stand.</summary>
public class BuildingProductView : BaseProductView
{
    public SceneObject? ShopCap, WasteCap;
    public Text? ShopLimit, WasteLimit;
    public Image? TerrainImage;
    public TextToolTipTrigger? ToolTip;

    public override bool Refresh()
    {
        var categories = Product?.GetExtensionData<IShopItem>()?.Categories ?? [];
        var (isStore, isBin) = (categories.Contains(ShopCategory.Shop), categories.Contains(ShopCategory.Wastebin));
        if (!base.Refresh() || !(isStore || isBin)) return Object.ActiveSelf = false;

        // A plan whose template is no VOBuildingTemplate gives null here, and both limits then
        // read 0.
        var building = ServiceLocator.GetService<IFactoryManager>().GetTemplateByPlan(Plan!) as VOBuildingTemplate;
        ShopCap?.ActiveSelf = isStore;
        ShopLimit?.Content = StringUtils.FormatNumber(building?.StoreInfo?.MoneyCap ?? 0);
        WasteCap?.ActiveSelf = isBin;
        WasteLimit?.Content = StringUtils.FormatNumber(building?.WasteCap ?? 0);

        ProductTerrain.Show(Plan!, TerrainImage, ToolTip);
        return true;
    }

    protected override ConstructionCategory GetConstructionCategory() => ConstructionCategory.Building;
}
