using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Employees;

/// <summary>A place for a team that a staff house comes with or that can be bought.</summary>
public sealed class VOEmployeeSlotTemplate
{
    [JsonProperty("initially_unlocked")]
    public bool InitiallyUnlocked { get; set; }

    [JsonProperty("slot_id")]
    public string SlotId { get; set; } = "";
}
