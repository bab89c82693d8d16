using System.Text.Json.Serialization;
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Fennic.Server.Features.Npcs;

/// <summary>A guest of a player's, wherever he walks or waits.</summary>
[Document("Npc")]
internal sealed class Npc : ParkObject
{
    public string NpcId { get; set; } = "";

    /// <summary>The park in which he was placed.</summary>
    public string ParkId { get; set; } = "";

    /// <summary>The park that he belongs to now.</summary>
    public string ParkTemplateId { get; set; } = "";

    /// <summary>None unless the player has given him one.</summary>
    public string? Name { get; set; }

    public bool InLounge { get; set; }
    public int Level { get; set; } = 1;

    /// <summary>When he has his next gift.</summary>
    public DateTimeOffset? RewardCooldown { get; set; }

    /// <summary>How many gifts he has brought.</summary>
    public int RewardAmount { get; set; }

    [JsonIgnore] public override string TemplateId { get => NpcId; set => NpcId = value; }
}
