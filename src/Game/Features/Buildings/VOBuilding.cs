using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Breeding;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Features.Upgrades;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rendering.Models;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Buildings;

/// <summary>A building in a park with everything that goes on in it. What its kind has no use for is missing.</summary>
public sealed class VOBuilding : VOParkObject, IConstructionData, IPathConnectorData
{
    public string building_id { get; set; } = "";

    /// <summary>Begun and finished ones.</summary>
    public List<VOUpgrade>? Upgrades { get; set; }

    [JsonProperty("upgrade_stage")]
    public int UpgradeStage { get; set; }

    /// <summary>When it will be built; none once it is.</summary>
    [JsonProperty("completion_time")]
    public EpochTime? CompletionTime { get; set; }

    [JsonProperty("ticket_office_info")]
    public VOTicketOffice? TicketOfficeInfo { get; set; }

    [JsonProperty("store_info")]
    public VOStore? StoreInfo { get; set; }

    [JsonProperty("last_treasure_chest")]
    public EpochTime? LastTreasureChestOpened { get; set; }

    [JsonProperty("treasure_chests_opened")]
    public int TreasureChestsOpened { get; set; }

    /// <summary>Pieces in a bin.</summary>
    [JsonProperty("current_waste")]
    public int CurrentWaste { get; set; }

    [JsonProperty("employee_slots")]
    public List<VOEmployeeSlot>? EmployeeSlots { get; set; }

    [JsonProperty("breeding_slots")]
    public List<VOBreedingSlot>? BreedingSlots { get; set; }

    /// <summary>Visitors can walk to it.</summary>
    [JsonProperty("connected_to_entrance")]
    public bool ConnectedToEntrance { get; set; }

    public override string TemplateId { get => building_id; set => building_id = value; }
}
