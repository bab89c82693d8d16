using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Features.Npcs;

/// <summary>A guest of the player's who brings gifts.</summary>
public sealed class NPCData : VOParkObject
{
    public string npc_id { get; set; } = "";

    /// <summary>The park in which he was placed.</summary>
    public MongoId ParkId { get; set; } = new();

    /// <summary>The park that he belongs to now.</summary>
    public string ParkTemplateId { get; set; } = "";

    /// <summary>None unless the player has given him one.</summary>
    public string? Name { get; set; }

    /// <summary>He waits there instead of walking about.</summary>
    public bool InLounge { get; set; }

    public int Level { get; set; } = 1;

    /// <summary>When he has his next gift. Without it he brings none.</summary>
    public EpochTime? RewardCooldown { get; set; }

    /// <summary>How many gifts he has brought.</summary>
    public int RewardAmount { get; set; }

    public override string TemplateId { get => npc_id; set => npc_id = value; }
}
