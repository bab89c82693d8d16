using Halvorn.Fennic.Park.Objects;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Npcs;

/// <summary>A sort of guest who stays in the park and brings gifts.</summary>
public sealed class VONPCTemplate : VOParkObjectTemplate
{
    public int Popularity { get; set; }

    /// <summary>Seconds until his first gift.</summary>
    public int Cooldown { get; set; }

    /// <summary>Each gift takes this much longer than the one before.</summary>
    [JsonProperty("cooldown_step")]
    public int CooldownStep { get; set; }

    /// <summary>None takes longer than this.</summary>
    [JsonProperty("cooldown_cap")]
    public int CooldownCap { get; set; }
}
