using System.Text.Json.Serialization;
using Halvorn.Fennic.Server.Features.Breeding;
using Halvorn.Fennic.Server.Features.Construction;
using Halvorn.Fennic.Server.Features.Parks;
using Halvorn.Fennic.Server.Features.Stores;
using Halvorn.Fennic.Server.Features.TicketOffice;
using Halvorn.Fennic.Server.Features.Upgrades;

namespace Halvorn.Fennic.Server.Features.Buildings;

/// <summary>A building with everything that goes on in it. What its kind has no use for is missing.</summary>
[Document("Building")]
internal sealed class Building : ParkObject, IConstruction, IUpgraded, IReached
{
    public string BuildingId { get; set; } = "";

    /// <summary>When it will be finished; none once it is.</summary>
    public DateTimeOffset? CompletionTime { get; set; }

    public List<Upgrade> Upgrades { get; set; } = [];
    public int UpgradeStage { get; set; }
    public Till? TicketOfficeInfo { get; set; }
    public StoreTill? StoreInfo { get; set; }
    public DateTimeOffset? LastTreasureChest { get; set; }
    public int TreasureChestsOpened { get; set; }
    public int CurrentWaste { get; set; }
    public List<EmployeeSlot>? EmployeeSlots { get; set; }
    public List<BreedingSlot>? BreedingSlots { get; set; }
    public bool ConnectedToEntrance { get; set; }

    [JsonIgnore] public override string TemplateId { get => BuildingId; set => BuildingId = value; }
}
