using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Employees;

/// <summary>A place for a team that a staff house comes with or that can be bought.</summary>
public sealed class VOEmployeeSlotTemplate
{
    /// <summary>The player's level from which it can be bought.</summary>
    [JsonProperty("min_level")]
    public int MinLevel { get; set; }

    [JsonProperty("initially_unlocked")]
    public bool InitiallyUnlocked { get; set; }

    [JsonProperty("slot_id")]
    public string SlotId { get; set; } = "";
}
