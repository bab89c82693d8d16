using Halvorn.Fennic.Agents.Paths;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Features.Breeding;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Features.Stores;
using Halvorn.Fennic.Features.TicketOffice;
using Halvorn.Fennic.Features.Upgrades;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Objects;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Buildings;

/// <summary>A building in a park with everything that goes on in it. What its kind has no use for is missing.</summary>
public sealed class VOBuilding : VOParkObject, IConstructionData, IPathConnectorData
{
    public string building_id { get; set; } = "";

    /// <summary>Begun and finished ones.</summary>
    public List<VOUpgrade>? Upgrades { get; set; }

    public int UpgradeStage { get; set; }

    /// <summary>When it will be built; none once it is.</summary>
    public EpochTime? CompletionTime { get; set; }

    public VOTicketOffice? TicketOfficeInfo { get; set; }

    public VOStore? StoreInfo { get; set; }

    [JsonProperty("last_treasure_chest")]
    public EpochTime? LastTreasureChestOpened { get; set; }

    public int TreasureChestsOpened { get; set; }

    /// <summary>Pieces in a bin.</summary>
    public int CurrentWaste { get; set; }

    public List<VOEmployeeSlot>? EmployeeSlots { get; set; }

    public List<VOBreedingSlot>? BreedingSlots { get; set; }

    /// <summary>Visitors can walk to it.</summary>
    public bool ConnectedToEntrance { get; set; }

    public override string TemplateId { get => building_id; set => building_id = value; }
}
