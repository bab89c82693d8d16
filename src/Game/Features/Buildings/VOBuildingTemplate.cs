/*
 * Describes what buildings of one sort have in common, while VOBuilding holds the state of a
 * single one in a park. Parts that a sort has no use for are null.
 */
using Halvorn.Fennic.Features.Breeding;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Features.Stores;
using Halvorn.Fennic.Features.Upgrades;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Features.Buildings;

/// <summary>A sort of building.</summary>
public sealed class VOBuildingTemplate : VOParkObjectTemplate, IConstructionTemplate
{
    public BuildingType? BuildingType { get; set; }

    /// <summary>
    /// The views take the length of this list as the highest stage, and a missing list as 0.
    /// </summary>
    public List<VOUpgradeTemplate>? Upgrades { get; set; }

    /// <summary>
    /// Its MoneyCap is the cap before upgrades; a building's own can grow beyond it.
    /// </summary>
    public VOStoreTemplate? StoreInfo { get; set; }

    public string? TreasureChestTemplateId { get; set; }

    /// <summary>In seconds.</summary>
    public int ConstructionTime { get; set; }

    /// <summary>The pieces that a bin can hold.</summary>
    public int WasteCap { get; set; }

    public List<VOEmployeeSlotTemplate>? EmployeeSlots { get; set; }

    public List<VOBreedingSlotTemplate>? BreedingSlots { get; set; }
}
