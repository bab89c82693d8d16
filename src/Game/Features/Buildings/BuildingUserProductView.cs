/*
 * Shows the upgrades and capacity of a building in the player's inventory. Refresh hides the view
 * for products whose info is of another kind and otherwise hands the info to RefreshView. That
 * method joins two sources: the stored state of this one building, and the template of its sort,
 * which may be missing.
 */
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Engine.Scene;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Items.Cards;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Factories;

namespace Halvorn.Fennic.Features.Buildings;

/// <summary>Says how far a stored building has been upgraded, and how much its till or its bin holds.</summary>
public class BuildingUserProductView : BaseUserProductView
{
    /// <summary>What is said of such a building in general, which this replaces.</summary>
    public SceneObject? BuildingView;

    public SceneObject? ShopCap, WasteCap;
    public Text? ShopLimit, WasteLimit;
    public SceneObject UpgradeLevel = null!;
    public Text UpgradeText = null!;

    public override void Refresh()
    {
        Object.ActiveSelf = Product?.Info is BuildingUserProductInfo;
        if (Product?.Info is BuildingUserProductInfo info) RefreshView(info);
    }

    public void RefreshView(BuildingUserProductInfo info)
    {
        var plan = Product?.ProductTemplate.GetExtensionData<IConstructionPlan>();
        var building = plan is null ? null : ServiceLocator.GetService<IFactoryManager>().GetTemplateByPlan(plan) as VOBuildingTemplate;
        // The stored cap goes first because upgrades can have raised it above the template's. With
        // 150 stored and 100 in the template, 150 is shown.
        var till = info.StoreInfo?.MoneyCap ?? building?.StoreInfo?.MoneyCap;

        BuildingView?.ActiveSelf = false;
        ShopCap?.ActiveSelf = till is not null;
        ShopLimit?.Content = StringUtils.FormatNumber(till ?? 0);
        WasteCap?.ActiveSelf = building is { WasteCap: > 0 };
        WasteLimit?.Content = StringUtils.FormatNumber(building?.WasteCap ?? 0);
        UpgradeLevel.ActiveSelf = info.StoreInfo is not null;
        // Stage 2 of 5 upgrades reads 2/5; without a template the total is unknown, and it reads
        // just 2.
        UpgradeText.Content = building is null ? $"{info.UpgradeStage}" : $"{info.UpgradeStage}/{building.Upgrades?.Count ?? 0}";
    }
}
