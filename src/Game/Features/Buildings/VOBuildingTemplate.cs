using Halvorn.Fennic.Features.Breeding;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Features.Upgrades;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rendering.Models;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Buildings;

/// <summary>A sort of building.</summary>
public sealed class VOBuildingTemplate : VOParkObjectTemplate, IConstructionTemplate
{
    [JsonProperty("building_type")]
    public BuildingType? BuildingType { get; set; }

    public List<VOUpgradeTemplate>? Upgrades { get; set; }

    [JsonProperty("store_info")]
    public VOStoreTemplate? StoreInfo { get; set; }

    [JsonProperty("treasure_chest_template_id")]
    public string? TreasureChestTemplateId { get; set; }

    /// <summary>In seconds.</summary>
    [JsonProperty("construction_time")]
    public int ConstructionTime { get; set; }

    /// <summary>The pieces that a bin can hold.</summary>
    [JsonProperty("waste_cap")]
    public int WasteCap { get; set; }

    [JsonProperty("employee_slots")]
    public List<VOEmployeeSlotTemplate>? EmployeeSlots { get; set; }

    [JsonProperty("breeding_slots")]
    public List<VOBreedingSlotTemplate>? BreedingSlots { get; set; }
}
