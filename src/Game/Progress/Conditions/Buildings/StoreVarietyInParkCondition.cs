/*
 * Narrows the variety count of its base class to stores: three stores of two templates give 2.
 */
using Halvorn.Core.Entities;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Progress.Conditions.Buildings;

/// <summary>Counts how many different stores stand in the park that the player is in.</summary>
public class StoreVarietyInParkCondition : BaseVarietyInParkCondition<VOBuildingTemplate>
{
    protected override GameEntityType FittingEntityType => GameEntityTypeZaz.BUILDINGS;
    protected override string IconName => $"icon_category_{ShopCategory.Shop}";

    public override string GetTaskText() => Say("task_shop_variety_in_park_text");

    public override void OnClick() => OpenShopForNew(ShopCategory.Building, ShopCategory.Shop);

    /// <summary>
    /// The base class asks this for the count, for messages about built and removed things, and for
    /// the shop, which therefore offers only stores that the player lacks.
    /// </summary>
    protected override bool CheckTemplateMatch(VOBuildingTemplate template) => template.BuildingType == BuildingType.STORE;
}
