/*
 * Counts newly built buildings through a statistic named after their type and park, both optional.
 * Department translates the type into a shop category, which then decides the icon and where a
 * click leads. BaseBuiltCondition turns the name from GetFieldName into the statistic field.
 */
using System.ComponentModel;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Conditions.Buildings;

/// <summary>Counts the buildings that are placed for the first time.</summary>
public class BuildingBuiltCondition : BaseBuiltCondition
{
    public BuildingType? SubType { get; set; }

    [ParkTemplateIdField(canBeNull: true), TypeConverter(typeof(ParkTemplateIdConverter))]
    public string? ParkTemplateId { get; set; }

    protected override string? IconName => Department == ShopCategory.Shop ? ExpertIcon(Department) : CategoryIcon(Department);
    protected override string? Region => ParkTemplateId;

    /// <summary>
    /// Without a type, this is the whole building category.
    /// </summary>
    private ShopCategory Department => SubType is null ? ShopCategory.Building : ShopCategoryUtil.GetCategory(SubType);

    public override string GetTaskText() => Say(Key("task_build_building", SubType?.TypeString, "text"));

    /// <summary>To what is one of a kind itself. Paths stand first among the buildings of the shop, but are none.</summary>
    public override void OnClick()
    {
        // The pattern fits a list of exactly one. With none or several templates of the type, the
        // player gets the choice below.
        if (HousesOf(SubType).ToList() is [var single]) OpenWarehouseOrShop(ProductOf(single.Id.Value));
        else
            OpenWarehouseOrShop<VOBuildingTemplate>(
                ConstructionCategory.Building, house => SubType is null || house.BuildingType == SubType,
                ShopCategory.Building, SubType is null ? ShopCategory.Shop : Department);
    }

    protected override string GetFieldName() => Counters.Buildings(SubType?.TypeString, ParkTemplateId);
}
